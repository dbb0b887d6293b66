#pragma once
// Makes the shell's components known by name to scene files.
void RegisterShell();
