#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/model/card/CardTypes.h"

namespace Varek::View::CardMerge {

// The large picture of a card, which gleams as its master says.
class BaseCardImage : public Component {
 public:
  void Init(CardShaderType type);
  void SetBaseCardImage(const SpritePtr& baseCardImageSprite);  // none keeps the picture
  void SetDisplayMaterial(const MaterialPtr& material);         // in place of its own
  void Clear();                                                 // an empty frame, until the next picture

 private:
  WIRED(Image, baseCardImage);
  CardShaderType shaderType{};
};

}  // namespace Varek::View::CardMerge

namespace Varek {
using View::CardMerge::BaseCardImage;
}
