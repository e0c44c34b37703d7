/*
 * Runs the popups that announce rewards and raised limits. A popup is filled first and then opened
 * with a callback; opening activates it, which locks its close button for a while, and closing
 * hides it and runs the callback. The popup for jobs and cards has two layouts and may have to
 * wait for a card's picture.
 */
#include "game/view/quest_result/QuestResultEffectViews.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::QuestResult {

using Card::ShowPart;

static constexpr float secondsUntilClosable = 1;
static constexpr float jobHeaderY = 582, jobFooterY = -493, cardHeaderY = 477, cardFooterY = -354;
static constexpr Vector2 nightmarePosition{0, -90}, nightmareScale{90, 90};

// Runs at each activation, so a popup that is opened again is locked again.
void EffectQuestResultParentView::OnEnable() { StartTask(BecomeClosable()); }

Routine EffectQuestResultParentView::BecomeClosable() {
  closeButton->SetInteractable(false);
  co_await Seconds(secondsUntilClosable);
  MakeEffectClosable();
}

void QuestResultEffectView::OnCreate() {
  closeButton->onClick.Add({this, &QuestResultEffectView::OnSetQuestNewCloseEffect});
}

void QuestResultEffectView::Initialize(const std::string& text, const SpritePtr& sprite) {
  SetDescription(text);
  // Without a sprite the picture stays as it is.
  if (itemImage && sprite) itemImage->SetSprite(sprite);
}

void QuestResultEffectView::SetDescription(const std::string& text) {
  if (questResultRewardItemValueText)
    questResultRewardItemValueText->SetText(LocalizeUtils::ReplacePostfixString(text));
}

void QuestResultEffectView::OnSetQuestNewOpenEffect(Callback<> whenClosed) {
  // Stored before the popup is activated, so that it is in place for any close that follows.
  onClosed = std::move(whenClosed);
  GetObject().SetActive(true);
  newEffectMove->SetBool("isOpen", true);
}

void QuestResultEffectView::OnSetQuestNewCloseEffect() {
  newEffectMove->Forget();
  GetObject().SetActive(false);
  // The callback is taken out before it runs. It may open this same popup again with a new
  // callback, which would be lost if onClosed were cleared afterwards, and a second close finds
  // nothing to run.
  if (const auto next = std::exchange(onClosed, {})) next();
}

void QuestResultRankUpRow::Show(int before, int after) {
  if (before < 0 || after < 0) return Log::Error(Card::noSuchValue);
  // An unchanged limit leaves the row's visibility alone, so the row has to start hidden.
  if (before == after) return;
  GetObject().SetActive(true);
  beforeValueText->SetText(ToStringExtand::ToStringWithComma(before));
  afterValueText->SetText(ToStringExtand::ToStringWithComma(after));
}

// Passes each pair on unfiltered, as the rows decide for themselves whether to show.
void QuestResultRankUpUserStatusParts::Initialize(const QuestResultModel& result) {
  const auto& limits = result.questRankupResultDataModel;
  SetUserRankView(limits.beforeLevel, limits.afterLevel);
  SetMainWeaponView(limits.beforeDeckCardNum, limits.afterDeckCardNum);
  SetWeaponCostView(limits.beforeDeckCost, limits.afterDeckCost);
  SetSubWeaponView(limits.beforeWeaponSubDeckCardNum, limits.afterWeaponSubDeckCardNum);
  SetSubProtectorView(limits.beforeProtectorSubDeckCardNum, limits.afterProtectorSubDeckCardNum);
  SetSubArtView(limits.beforeNightmareSubDeckCardNum, limits.afterNightmareSubDeckCardNum);
}

// Each of the two layouts sets both heights, so nothing of the other one is left when the popup is
// used again.
void QuestResultJobClearBounsEffectView::PlaceBands(float headerY, float footerY) {
  headerView->GetObject().GetTransform().SetAnchoredPosition({0, headerY});
  questResultRewardItemValueText->GetObject().GetTransform().SetAnchoredPosition({0, footerY});
}

void QuestResultJobClearBounsEffectView::InitializeForCharacter(const std::string& jobName, int characterMstId) {
  PlaceBands(jobHeaderY, jobFooterY);
  std::string lines = jobName;
  // Each part of a job's name gets its own line: "A/B" becomes two.
  std::ranges::replace(lines, '/', '\n');
  SetDescription(QuestOutBattleDefine::getRewardAsJobText(lines));
  ShowPart(characterSpineL, true);
  characterSpineL->SetupWithLayer(characterMstId, Layer::PopupUI, 2, {});
}

void QuestResultJobClearBounsEffectView::InitializeForCard(const std::string& text, const CardMstModel& card) {
  PlaceBands(cardHeaderY, cardFooterY);
  SetDescription(text);
  if (static_cast<CardType>(card->cardType) == CardType::Art) {
    // An Art card needs no sprite from here, so it skips the load. Its position and scale are set
    // in the callback that SetUI receives.
    cardResultView->SetUI(card, Layer::PopupUI,
                          Guarded(this, [this] { cardResultView->ResetTransform(nightmarePosition, nightmareScale); }));
    return ShowPart(cardResultView, true);
  }
  // The card is shown only when its sprite has been delivered. The lambda keeps a copy of the
  // card, since the reference may have ended by then.
  pendingLoad.Start(this, LoadWeaponSprite(card), [this, card](const SpritePtr& art) {
    cardResultView->SetUI(card, art, {});
    ShowPart(cardResultView, true);
  });
}

RoutineOf<SpritePtr> QuestResultJobClearBounsEffectView::LoadWeaponSprite(const CardMstModel& card) {
  return CardAssetLoader::LoadCardLSprite(card);
}

}  // namespace Varek::View::QuestResult
