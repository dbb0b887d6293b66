#pragma once
// Makes the engine's own components known by name to scene files.
void RegisterEngine();
