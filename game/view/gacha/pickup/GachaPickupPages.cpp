/*
 * Fills the pages of the pickup board and starts what they show. For the card pages, SetUI writes
 * the texts and icons but only stores the card; OnEnable then hands it to the base class, which
 * loads the art or figure. SetUI therefore has to come before the page is activated, and a card
 * set on a visible page appears only at its next activation. The signboards hold words instead:
 * SetText fills them, and Appear, started on enabling, brings the main text in.
 */
#include "game/view/gacha/pickup/GachaPickupPages.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/util/DebugDialog.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Gacha {

void GachaPickupWeaponView::SetUI(const CardMstModel& cardMstModel, const CardStoryMstModel& cardStoryMstModel,
                                  const std::string& skillName, const SpritePtr& skillIcon) {
  gachaPickupTitleView->SetUI(cardMstModel);
  gachaPickupCommonSkillView->SetUI(skillName, skillIcon);
  gachaPickupStatusView->SetUI(cardMstModel);
  gachaPickupStatsView->SetUI(cardMstModel);
  gachaPickupDescriptionView->SetUI(cardStoryMstModel);
  weaponCardMstModel = cardMstModel;
}

// Without a stored card the page shows its texts alone.
void GachaPickupWeaponView::OnEnable() {
  if (weaponCardMstModel) ShowWeapon(weaponCardMstModel);
}

void GachaPickupWeaponView::ShowRecycleWarning(bool showWarningText) {
  if (recycleGachaWarningImage) recycleGachaWarningImage->SetActive(showWarningText);
}

void GachaPickupSpecialWeaponView::SetUI(const Ptr<CharacterModel>& characterModel, const CardMstModel& cardMstModel,
                                         const std::string& skillName, const SpritePtr& skillIcon, bool isFirstPickup,
                                         Vector2 offsetPosition) {
  gachaPickupTitleView->SetUI(cardMstModel);
  gachaPickupCommonSkillView->SetUI(skillName, skillIcon);
  gachaPickupStatusView->SetUI(cardMstModel);
  gachaPickupStatsView->SetUI(cardMstModel);
  // The parameter hides the member of the same name, hence `this->`. The base class reads the
  // member when the figure is ready.
  this->offsetPosition = offsetPosition;
  spineAppearDelay =
      isFirstPickup ? GachaDefine::SpineAppearDelayIfFirstPickup : GachaDefine::SpineAppearDelayIfNotFirstPickup;
  weaponCardMstModel = cardMstModel;
  jobCharacterModel = characterModel;
}

void GachaPickupSpecialWeaponView::OnEnable() {
  if (!weaponCardMstModel) return;
  ShowWeapon(weaponCardMstModel);
  // Has to follow ShowWeapon, which has just put the glow at rarityEffectPosition; this second
  // call moves it for S cards.
  if (weaponCardMstModel.IsSRarity()) ShowRarityEffect(weaponCardMstModel, raritySEffectPosition);
  ShowJob(jobCharacterModel, spineAppearDelay);
}

// Figure and art fade separately, each with its own tween. The glow isn't touched here;
// DisableRarityEffect takes it away.
void GachaPickupSpecialWeaponView::FadeoutCurrentPickup() {
  FadeoutJobSpine();
  FadeoutWeapon();
}

void GachaPickupNightmareView::SetUI(const CardMstModel& cardMstModel, const std::string& skillName,
                                     const SpritePtr& skillIcon, Vector2 offsetPosition) {
  gachaPickupTitleView->SetUI(cardMstModel);
  gachaPickupNightmareSkillView->SetUI(skillName, skillIcon);
  gachaPickupStatsView->SetUI(cardMstModel);
  this->offsetPosition = offsetPosition;
  nightmareCardMstModel = cardMstModel;
}

void GachaPickupNightmareView::OnEnable() {
  if (nightmareCardMstModel) ShowNightmare(nightmareCardMstModel, GachaDefine::SpineAppearDelayIfFirstPickup);
}

void GachaSignboardView::SetText(const std::string& main, const std::string& under) {
  mainText->SetText(LocalizationManager::ReplaceLinebreaker(main));
  if (underText) underText->SetText(LocalizationManager::ReplaceLinebreaker(under));
}

Routine GachaSignboardView::Appear() {
  // A fade left over from an earlier appearance would raise the alpha again during the wait below.
  Tween::Kill(mainText);
  mainText->SetColor(mainText->Color().WithAlpha(0));
  co_await Seconds(GachaDefine::LimitBreakGachaMainTextDisappearDelay);
  EnableCycleTextEffetPrefab(true);
  // Despite its name, the constant is the length of the fade. The wait before it is the other
  // constant, used above.
  Tween::Fade(mainText, 1, GachaDefine::LimitBreakGachaMainTextAppearDelay);
}

void GachaPickupCollectionView::SetUI(const GachaModel& gachaModel, int gachaSeriesMstId, bool isPaidCollectionGacha) {
  // Set first, so that a gacha without words of its own doesn't keep those of the one shown
  // before.
  SetText("");
  if (!isPaidCollectionGacha) {
    if (const auto& words = gachaModel.eventCollectionGachaText) SetText(words->board1, words->board2);
    return;
  }
  const auto& all = gachaModel.paidCollectionGachaTextList;
  // An event has one pair of texts for the whole gacha, while the paid kind keeps a list, searched
  // here by the series id. The first match wins.
  const auto words =
      std::ranges::find(all, gachaSeriesMstId, &std::ranges::range_value_t<decltype(all)>::gachaSeriesMstId);
  if (words != all.end()) return SetText(words->board1, words->board2);
  Util::DebugDialog::Error("paidCollectionGachaTextsにgachaSeriesMstId[{0}]のものが入っていない", gachaSeriesMstId);
}

void GachaPickupLimitBreakView::SetUI(const std::optional<LimitBreakGachaDataRecord>& limitBreakGachaDataModel) {
  // A series without a record gets a default one, so the words set earlier are replaced in that
  // case too.
  const auto words = limitBreakGachaDataModel.value_or(LimitBreakGachaDataRecord());
  SetText(words.signboardText, words.underText);
}

}  // namespace Varek::View::Gacha
