/*
 * Keeps texts, pictures and text sizes in step with the language that LocalizationManager reports.
 * LocalizedText compares languages when it is enabled, while LocalizedImage also listens for the
 * change and loads its sprite from a bundle. LocalizedTextImage chooses once, in OnStart. A static
 * initializer teaches scene data the word "textKey" and gives Backdrop its way to look up a text.
 */
#include "game/global/language/LocalizedViews.h"

#include <algorithm>

#include "common/asset_bundles/AssetLoader.h"
#include "engine/core/Log.h"
#include "engine/data/Json.h"
#include "engine/ui/looks/Backdrop.h"
#include "engine/ui/looks/Looks.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/QUARNAssetLoader.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

namespace {

// In scene data "textKey": 15696 gives an object, or the label of a button, that text in the player's language.
void SetTextKey(SceneObject& object, const Json& value) {
  const auto text = object.GetComponentInChildren<Text>(true);
  if (!text) throw std::runtime_error("only an object with a text has a textKey");
  // The component goes on the object that holds the Text, which may be a child of the one that has
  // the word.
  text->GetObject().AddComponent<LocalizedText>()->LocalizationKey = value.Int();
}

[[maybe_unused]] const bool isTextKeyKnown = [] {
  Looks::AddWord("textKey", SetTextKey);
  Backdrop::textOfKey = [](int key) { return LocalizationManager::Localize(key); };
  return true;
}();

}  // namespace

void LocalizedText::OnEnable() {
  // The optional is empty at first and so differs from any language: the first enabling fills the
  // text.
  if (myLanguageType != LocalizationManager::Language()) TextLocalize();
}

void LocalizedText::TextLocalize() {
  myLanguageType = LocalizationManager::Language();
  text->SetText(LocalizationManager::Localize(LocalizationKey));
}

void LocalizedImage::OnEnable() {
  if (!isLocalized) OnLocalize();
}
void LocalizedImage::OnStart() { LocalizationManager::LocalizationChanged().Add({this, &LocalizedImage::OnLocalize}); }
void LocalizedImage::OnDestroy() {
  LocalizationManager::LocalizationChanged().Remove({this, &LocalizedImage::OnLocalize});
}

void LocalizedImage::OnLocalize() {
  if (!image) return Log::Error("{} : image component not exist!", GetObject().Name());
  isLocalized = false;  // an inactive one follows when it is next enabled
  // The present sprite's name is also the asset's name: "title" is loaded from the bundle
  // "QUARN_title".
  if (image->Sprite() && GetObject().IsActive()) StartTask(Load(image->Sprite()->name));
}

Routine LocalizedImage::Load(std::string name) {
  const std::string bundle = "QUARN_" + name;
  Log::Debug("LocalizedImage : {} : {}", bundle, name);
  const SpritePtr sprite = co_await AssetLoader::Whole(QUARNAssetLoader::LoadSprite(bundle, name));
  // Without a sprite the old picture stays and isLocalized remains false, so the next enabling
  // tries again.
  if (!sprite) co_return;
  image->SetSprite(sprite);
  isLocalized = true;
}

void LocalizedTextImage::OnStart() {
  const auto index = static_cast<size_t>(LocalizationManager::Language());
  if (index >= localizeImageList->size() || localizeImageList.Get()[index].empty()) return;
  image->SetSprite(SpriteSource::Find(localizeImageList.Get()[index]));
  if (isSetNativeSize) image->SetNativeSize();
}

bool ReadAuthored(const Json& data, TextSizeSetting& setting) {
  using Engine::ReadAuthored;
  // Exactly three sizes are required, because GetLanguageTextSize indexes the array by eTextType,
  // 0 to 2, without a check.
  return ReadAuthored(data["type"], setting.type) && ReadAuthored(data["sizeArray"], setting.sizeArray) &&
         setting.sizeArray.size() == 3;
}

int LanguageTextSetting::GetLanguageTextSize(LanguageType languageType, eTextType textType) const {
  // The language's own setting comes first, then the one for Unknown. With neither, the defaults
  // of the struct apply, such as 44 for BIG.
  for (const LanguageType type : {languageType, LanguageType::Unknown}) {
    const auto found = std::ranges::find(textSizeSettings.Get(), type, &TextSizeSetting::type);
    if (found != textSizeSettings->end()) return found->sizeArray[textType];
  }
  return TextSizeSetting().sizeArray[textType];
}

int LanguageTextSetting::GetSelectLanguageTextSize(eTextType textType) const {
  return GetLanguageTextSize(LocalizationManager::Language(), textType);
}

}  // namespace Quarn
