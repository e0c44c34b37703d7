#pragma once

namespace Engine {

// Whatever has once been run or read of a program and its libraries stays in memory: what links them, what compiles
// shaders, what decodes movies. This lets go of it all, beside the main thread. What is still in use comes back by
// itself, which makes the next frames some 20 ms longer in all: this is for the end of a start or of a long battle.
// The program is its first library, and those that were loaded last come last.
void ReleaseCode(int firstLibrary = 0);
int CountLibraries();

}  // namespace Engine
