// Two tools of DeckDetailController: choosing limit-break skills, and taking a recommendation.
#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "framework/common/DefaultContainer.h"
#include "game/controller/deck/DeckDetailController.h"
#include "game/global/language/TextKey.h"
#include "game/net/deck/DeckApi.h"
#include "game/util/Awaited.h"
#include "game/view/common/Copies.h"
#include "game/view/deck/DeckLimitBreakShortageInitData.h"
#include "game/view/deck/detail/DeckDetailPopups.h"

namespace Varek::Controller::Deck {

using namespace Net::Http::Deck;

namespace {

// The first two explain the greyed-out limit-break button, the next two confirm an applied
// recommendation for the main or the sub side, and the last one stands in when a refused
// recommendation brings no message of its own.
constexpr TextKey popUpMessageNoLimitBreakSkillCapacity{51253}, popUpMessageNoLimitBreakSkillEquipped{51254},
    popUpMessageSetRecommendedMainDeck{51255}, popUpMessageSetRecommendedSubDeck{51256}, noRecommendationText{926330};
constexpr double fadeTime = 0.2;

// The page itself is the target of its tween, which is how Kill finds the fade that may still be
// running on it. Without that step an opening and a closing fade could both go on setting the
// alpha. The lambda holds its own reference to the page.
Tween Fade(const Ref<PageSelectLimitBreakParts>& page, float from, float to) {
  Tween::Kill(page);
  return Tween::Value<float>(from, to, fadeTime, [page](float alpha) { page->SetAlpha(alpha); }).SetTarget(page);
}

// The number of slots stays.
void Overwrite(std::vector<int>& slots, std::vector<int> ids) {
  // Missing ids are filled up with 0, the mark of an empty slot, and surplus ones are cut off.
  // With five slots, the ids 7, 8, 9 become 7, 8, 9, 0, 0. The ids come by value, so the caller's
  // list is left as it was.
  ids.resize(slots.size());
  slots = std::move(ids);
}

}  // namespace

// The limit belongs to the side being edited, so it has to be asked again after a change of side.
// The user cache is dereferenced untested and must have been set before.
int DeckDetailController::LimitBreakCapacity() const {
  const UserModel& user = *work->UserModelCache();
  return IsSubDeck() ? user.maxSubLimitBreakSkill : user.maxMainLimitBreakSkill;
}

bool DeckDetailController::HasLimitBreakWeapon() const {
  return std::ranges::any_of(work->CardModelsCacheOf(EditType()), &DeckSetCardParts::HasUsableLimitBreakSkill);
}

// The tutorial goes first: a click that starts it does not open the selection as well.
void DeckDetailController::OnSelectLimitBreakSkillButtonNormalClick() {
  if (!Play(MiniTutorialType::LimitBreakSkill)) SwitchToSelectLimitBreakSkillMode();
}

void DeckDetailController::OnSelectLimitBreakSkillButtonGrayedOutClick() {
  if (Play(MiniTutorialType::LimitBreakSkill)) return;
  // The capacity is looked at first, so a player with a limit of 0 reads about the limit even when
  // no suitable weapon is equipped either.
  Tell(LimitBreakCapacity() < 1 ? popUpMessageNoLimitBreakSkillCapacity() : popUpMessageNoLimitBreakSkillEquipped());
}

// Both sides' lists are handed over whichever side is being edited; EditType tells the cards which
// one the mode is for. The submit flag means something only on the way out, so opening passes
// false.
void DeckDetailController::SetLimitBreakSelectionMode(bool isSet, bool isSubmit) {
  page->deckSetCardParts->SetLimitBreakSelectionMode(isSet, isSubmit, work->MainWeaponLimitBreakCardIds(),
                                                     work->SubWeaponLimitBreakCardIds(), EditType());
}

// The page stands below all popups.
void DeckDetailController::SwitchToSelectLimitBreakSkillMode() {
  // One page at a time. The page is destroyed only when its closing fade is complete, so a click
  // during that fade does not open another.
  if (pageSelectLimitBreakParts) return;
  SetLimitBreakSelectionMode(true, false);
  // CloseLimitBreakSelection leaves this flag set. Were it not reset here, a second opening would
  // ignore card clicks, submitting and closing.
  isClosingLimitBreakSelection = false;
  pageSelectLimitBreakParts = Instantiate(pageSelectLimitBreakPartsTemplate, popupParts.Get());
  pageSelectLimitBreakParts->GetObject().SetAsFirstSibling();
  pageSelectLimitBreakParts->SetActive(true);
  pageSelectLimitBreakParts->SetSelectedCount(static_cast<int>(work->LimitBreakCardIds(IsSubDeck()).size()),
                                              LimitBreakCapacity());
  Fade(pageSelectLimitBreakParts, 0, 1);
}

// Needs the page to exist, since its mask is asked without a test. A weapon without a usable skill
// leads to the shortage popup, any other card changes the running choice. That choice is kept by
// deckSetCardParts; the work learns of it only in OnSubmit.
void DeckDetailController::OnSelectLimitBreakCard(int cardDataId) {
  const auto card = work->FindCard(cardDataId);
  if (!card || isClosingLimitBreakSelection || pageSelectLimitBreakParts->IsActiveMask()) return;
  if (!DeckSetCardParts::HasUsableLimitBreakSkill(card)) {
    OnShowPopup("DeckLimitBreakShortageConfirmPopupParts",
                DeckLimitBreakShortageInitData{card, work->UserModelCache()});
    // The mask follows whether a popup really is open. OnHideLimitBreakShortageConfirmPopup is
    // what lifts it again, so a mask without a popup would leave the page blocked.
    return pageSelectLimitBreakParts->SetMask(IsOpenPopup());
  }
  const int count = page->deckSetCardParts->ChangeSelectedDataIdList(cardDataId, LimitBreakCapacity(), EditType());
  pageSelectLimitBreakParts->SetSelectedCount(count, LimitBreakCapacity());
}

void DeckDetailController::OnHideLimitBreakShortageConfirmPopup(Ref<PopupView> popupView, Callback<> action,
                                                                Routine parallelAsync) {
  // The popup's own action runs before the mask is lifted. The page is tested afterwards, because
  // it may no longer be there by the time the popup has gone.
  const auto whenHidden = [this, action = std::move(action)] {
    if (action) action();
    if (pageSelectLimitBreakParts) pageSelectLimitBreakParts->SetMask(false);
  };
  OnHidePopup(popupView, whenHidden, std::move(parallelAsync));
}

void DeckDetailController::OnSubmit() {
  // During the closing fade the page can still be clicked, and a second submit would write the
  // list once more after the selection mode has ended.
  if (isClosingLimitBreakSelection) return;
  work->StartEditing();
  // This is a reference into the work, so the assignment below stores the choice for the edited
  // side. It has to happen before CloseLimitBreakSelection, which passes the work's lists back to
  // the cards.
  auto& chosen = work->LimitBreakCardIds(IsSubDeck());
  chosen = page->deckSetCardParts->CurrentSelectedLimitBreakCardIds(EditType());
  CloseLimitBreakSelection(true);
  const auto sound = DefaultContainer::Resolve<ICommonSeConfig>()->GetSoundPlayData(CommonSeType::SeLimitBreakSkill);
  // Submitting an empty choice is allowed and clears the side's list, but makes no sound.
  if (sound && !chosen.empty()) SoundManager::Instance()->Play(*sound);
}

void DeckDetailController::CloseLimitBreakSelection(bool isSubmit) {
  // Sets the flag and reads its former value in one step: the first call gets false and closes,
  // later ones get true and return. So the fade starts once and the page is destroyed once for
  // each opening.
  if (std::exchange(isClosingLimitBreakSelection, true)) return;
  SetLimitBreakSelectionMode(false, isSubmit);
  Fade(pageSelectLimitBreakParts, 1, 0).OnComplete([this] { pageSelectLimitBreakParts->GetObject().Destroy(); });
}

void DeckDetailController::OnRecommendDeckPopupButtonClick() {
  OnShowPopup("DeckRecommendedSettingPopUpParts",
              DeckRecommendedSettingPopUpParts::InitData{.isFrontRole = work->MainJob()->IsFrontRole()});
}

void DeckDetailController::OnRecommendDeckCard(bool isSubDeck, CardRefineAttribute cardAttribute,
                                               CardAttackType attackType, std::vector<int> useWeaponCardDetailTypes) {
  const bool isAny = cardAttribute == CardRefineAttribute::All;
  Log::Debug("オススメ選択:{} {}", isSubDeck, isAny ? "All" : NameOf(static_cast<CardAttribute>(cardAttribute)));
  work->StartEditing();
  // The lists of both sides are sent whichever side is asked for, because the answer may move
  // cards between them. The fields named nightMare take the ids of the art slots.
  StartTask(Recommend({.attribute = static_cast<int>(cardAttribute),
                       .characterDataId = work->CharacterDataId(),
                       .isSubDeck = isSubDeck,
                       .preferenceAttackType = static_cast<int>(attackType),
                       .useWeaponCardDetailTypes = std::move(useWeaponCardDetailTypes),
                       .weaponCardDataIds = work->MainWeaponCardDataIds(),
                       .protectorCardDataIds = work->MainProtectorCardDataIds(),
                       .nightMareCardDataIds = work->MainArtCardDataIds(),
                       .subWeaponCardDataIds = work->SubWeaponCardDataIds(),
                       .subProtectorCardDataIds = work->SubProtectorCardDataIds(),
                       .subNightMareCardDataIds = work->SubArtCardDataIds()}));
}

// The request is taken by value because the coroutine goes on after its caller has returned, and
// isSubDeck is still read after the answer. Without a successful answer the slots stay as they
// were.
Routine DeckDetailController::Recommend(DeckRecommendReq request) {
  const auto answer = co_await DeckApi::GetRecommendDeckData(request, {}, ShowErrors());
  if (!answer) co_return;
  if (!answer->success) co_return Tell(answer->message.empty() ? noRecommendationText() : answer->message);
  ApplyRecommendation(*answer, request.isSubDeck);
  // The popup with the wishes is hidden, and its end awaited, before the closing message is shown.
  // If it is no longer the current popup, the message follows at once.
  if (const auto wishes = GetCurrentPopupView<DeckRecommendedSettingPopUpParts>())
    co_await Util::Finishes([&](Util::OnEnd onEnd) { OnHidePopup(wishes, onEnd); });
  Tell(request.isSubDeck ? popUpMessageSetRecommendedSubDeck() : popUpMessageSetRecommendedMainDeck());
}

// The answer has both sides, since one may have taken cards of the other.
void DeckDetailController::ApplyRecommendation(const DeckRecommendRes& answer, bool isSubDeck) {
  Overwrite(work->MainWeaponCardDataIds(), answer.weaponCardDataIds);
  Overwrite(work->MainProtectorCardDataIds(), answer.protectorCardDataIds);
  Overwrite(work->MainArtCardDataIds(), answer.nightMareCardDataIds);
  Overwrite(work->SubWeaponCardDataIds(), answer.subWeaponCardDataIds);
  Overwrite(work->SubProtectorCardDataIds(), answer.subProtectorCardDataIds);
  Overwrite(work->SubArtCardDataIds(), answer.subNightMareCardDataIds);
  // The recommended side starts without any limit-break choice. The other side keeps its own,
  // except where the weapon has been taken away, which the next line sorts out from the ids just
  // written.
  work->LimitBreakCardIds(isSubDeck).clear();
  work->DropLimitBreaksOfAbsentWeapons();
  // Only ids have changed so far. The card view is drawn after this, so that it finds models that
  // match the new ids.
  work->RefreshAllModelsCaches();
  UpdateDeckCardView();
  ShowAvatar();
}

}  // namespace Varek::Controller::Deck
