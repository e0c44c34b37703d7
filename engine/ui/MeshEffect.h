#pragma once
#include "engine/core/scene/Component.h"
#include "engine/render/UIVertex.h"

namespace Engine {

// Changes the triangles of the images and texts on its object each time they are drawn, so nothing has to be marked
// when its values change. Several of them work in the order in which they were added.
class MeshEffect : public Component {
 public:
  // Three vertices make a triangle; later ones lie in front. The list keeps its memory from frame to frame.
  virtual void ModifyMesh(std::vector<UIVertex>& vertices) const = 0;
};

}  // namespace Engine
