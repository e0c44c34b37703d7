#pragma once
#include "common/LuskoCommon.h"

namespace LuskoCommon {

// The local tables hold only what can be fetched again. When a file of them is damaged or can't be read all of them
// go, since one says which versions the others have. For the start-up, before anything reads them; true when they went.
bool DiscardTablesIfDamaged();

}  // namespace LuskoCommon
