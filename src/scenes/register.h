#pragma once
// Makes every component of the program known by name to scene files.
void RegisterScenes();
