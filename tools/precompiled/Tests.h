#include "tools/precompiled/Engine.h"
// After it, as it instantiates templates that these use.
#include <gmock/gmock.h>
#include <gtest/gtest.h>
