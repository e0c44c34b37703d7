/*
 * Fills the pages of hints: words at once, where a page has them, and the picture when its bundle
 * has loaded. Both kinds of page get their sprite through TipsAssetLoader, which picks the bundle
 * by language.
 */
#include "game/view/common_canvas/mask/TipsView.h"

#include "game/global/QUARNAssetLoader.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::CommonCanvas {

std::string TipsAssetLoader::BundleOf(const TipsMstModel& tip) {
  // Japanese bundles go by their bare name, the others lie in a folder per language.
  if (LocalizationManager::Language() == LanguageType::JP) return tip->assetBundleName;
  return "quarn_tips/" + LocalizationManager::GetLanguageFolderName() + "/" + tip->assetBundleName;
}

RoutineOf<SpritePtr> TipsAssetLoader::LoadSprite(TipsMstModel tip) {
  // A resourceName of 12 asks for the sprite Tips12.
  co_return co_await QUARNAssetLoader::LoadSprite(BundleOf(tip), "Tips" + tip->resourceName);
}

RoutineOf<SpritePtr> TipsAssetLoader::LoadCharacterTipsSprite(TipsMstModel tip) {
  co_return co_await QUARNAssetLoader::LoadSprite(BundleOf(tip), "CharacterTip" + tip->resourceName);
}

void CaptureTipsView::Init(const TipsMstModel& tip) {
  tipsTitleText->SetText(tip->title);
  tipsContentsText->SetText(LocalizationManager::ReplaceLinebreaker(tip->tips));
  StartTask(LoadPicture(tip));
}

// Takes its own copy: the tip given to Init belongs to a list that SetTips drops when it returns,
// perhaps before the load ends.
Routine CaptureTipsView::LoadPicture(TipsMstModel tip) {
  if (const SpritePtr sprite = co_await TipsAssetLoader::LoadSprite(std::move(tip))) tipsImage->SetSprite(sprite);
}

void CharacterTipsView::Init(const TipsMstModel& tip) { StartTask(LoadPicture(tip)); }

Routine CharacterTipsView::LoadPicture(TipsMstModel tip) {
  const SpritePtr sprite = co_await TipsAssetLoader::LoadCharacterTipsSprite(std::move(tip));
  // Without a sprite the image stays as it was.
  if (sprite) characterImage->SetSprite(sprite);
}

}  // namespace Varek::View::CommonCanvas
