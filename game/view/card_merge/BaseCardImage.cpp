/*
 * Draws a card's picture with the shader keywords of its type. Init stores the type and should
 * come first, since both later setters apply it.
 */
#include "game/view/card_merge/BaseCardImage.h"

#include "game/model/card/CardModel.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::CardMerge {

void BaseCardImage::Init(CardShaderType type) {
  shaderType = type;
  // The image gets a material of its own, because the keywords set on it later would otherwise
  // change every user of the shared one.
  if (const auto& shared = baseCardImage->Material()) baseCardImage->SetMaterial(shared->Copy());
}

void BaseCardImage::SetBaseCardImage(const SpritePtr& baseCardImageSprite) {
  if (baseCardImageSprite) baseCardImage->SetSprite(baseCardImageSprite);
  // Applied even when no sprite was given, so the kept picture still follows the current type.
  if (const auto& material = baseCardImage->Material()) CardModel::SetShaderKeywords(*material, shaderType);
}

void BaseCardImage::SetDisplayMaterial(const MaterialPtr& material) {
  baseCardImage->SetMaterial(material->Copy());
  // The new copy knows nothing of this card's type, so the keywords have to be set again. The
  // material passed in must not be null.
  CardModel::SetShaderKeywords(*baseCardImage->Material(), shaderType);
}

void BaseCardImage::Clear() { baseCardImage->SetSprite(LocalImageAssetProvider::GetEmptyImage()); }

}  // namespace Varek::View::CardMerge
