/*
 * Fills the small parts that show a job's level, weapons and picture, and the status view that
 * combines them. Values that fail a check leave the old text or sprite in place.
 * BaseJobStatusView::Init sets what it can at once and starts the picture last, since that arrives
 * later through a callback.
 */
#include "game/view/job/JobStatusViews.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Job {

std::string LevelPrefix() { return LocalizationManager::LocalizeScript("JLv."); }

void JobLevelValue::Show(const std::string& prefix, int level) {
  if (ValueText::Accepts({level})) levelValueText->SetText(prefix + ValueText::Grouped(level));
}

void JobLevelValue::SetTextColor() {
  constexpr ViewDefine::HexColor brown{"503B20"};
  lvText->SetColor(brown);
  levelValueText->SetColor(brown);
}

void WeaponCardDetailIcon::SetWeaponCardDetailIconView(int cardDetailType) {
  // Spear is the highest value accepted; anything outside the range is logged.
  if (cardDetailType < 0 || cardDetailType > static_cast<int>(CardDetailType::Spear))
    return Log::Error("{}", Card::noSuchValue);
  SetSprite(LocalImageAssetProvider::GetCardDetailTypeSmallImage(cardDetailType));
}

void AuthorizeWeaponIcons::SetAuthorizeWeaponIcon(bool isWeaponTypeFront) {
  // The icons take consecutive values from this start, so the order of CardDetailType decides
  // which weapons appear.
  int type = static_cast<int>(isWeaponTypeFront ? CardDetailType::Sword : CardDetailType::Instrument);
  for (const auto& icon : icons) icon->SetWeaponCardDetailIconView(type++);
}

void BaseJobStatusView::Init(const Ptr<CharacterModel>& job) {
  if (jobNameValue) jobNameValue->SetJobNameValueView(job->Name());
  if (levelValue) levelValue->SetLevelValueView(job->Level(), job->CharacterDataId() == 0);
  if (jobLevelMaxValue) jobLevelMaxValue->SetLevelMaxValueView(job->MaxLevel());
  if (favoriteWeaponIcon) favoriteWeaponIcon->SetWeaponCardDetailIconView(job->FavoriteWeapon());
  SetAuthorizeWeaponIcon(job->IsFrontRole());
  // Only the loading is left to skip, so other parts have to be filled above this line.
  if (!characterImage) return;
  imageLoad.Start(this, CharacterAssetLoader::LoadCharacterSSprite(job),
                  [this](const SpritePtr& sprite) { SetCharacterImage(sprite); });
}

void BaseJobStatusView::SetCharacterImage(const SpritePtr& characterSprite) {
  // A load that brings no sprite keeps the present picture.
  if (characterImage && characterSprite) characterImage->SetSprite(characterSprite);
}

// Init doesn't call this, so a view that shows limit breaks needs the extra call.
void BaseJobStatusView::SetLimitBreakIcon(const Ptr<CharacterModel>& job) {
  if (limitBreakIcon) limitBreakIcon->SetLimitBreakIconTypeViewWithOutAnimator(job->LimitBreakCount());
}

}  // namespace Varek::View::Job
