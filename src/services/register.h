#pragma once
// Makes the services' components known by name to scene files, with those of the simulated phone.
void RegisterServices();
