#pragma once
#include <string>

// An exception that the engine catches fails the test. A test that provokes one says so first, with a part of its
// message or origin; it then holds for any number of them, and fails when none comes.
void ExpectCaught(std::string part);
