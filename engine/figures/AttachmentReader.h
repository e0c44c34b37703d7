#pragma once
#include "engine/data/Json.h"
#include "engine/figures/Rig.h"

namespace Engine {

// A picture, a grid or a mesh, with the words of its slot below its own; the rig has its pages and bones by then.
// Throws as StrictReader does.
Rig::Attachment ReadAttachment(const Json& json, const Rig& rig);

}  // namespace Engine
