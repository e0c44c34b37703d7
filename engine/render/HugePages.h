#pragma once
#include <cstddef>

namespace Engine {

// Memory that is touched for the first time costs a fault for each page, which on a virtual machine makes 5 ms a
// megabyte. In huge pages it is a fiftieth of that. This asks for them, for a block that hasn't been written yet.
void PreferHugePages(void* block, size_t size);

}  // namespace Engine
