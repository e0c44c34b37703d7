// What MyPageController does when the player touches something.
#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/device/Preferences.h"
#include "game/controller/gvg_battle/WatchedBattles.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/event_handler/gve_out_battle/GveTopInitialData.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/event_handler/voz_mvp_award/VozMvpAwardInitialData.h"
#include "game/event_handler/voz_tournament_schedule/VozTournamentScheduleInitialData.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/model/character/CharacterModel.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/my_page/popup/RoyalUserServiceInfoPopup.h"

namespace Varek::Controller::MyPage {

using View::MyPage::RoyalUserServiceInfoPopup;

// One press undoes one thing at most. Masks and a running animation swallow it; without a popup,
// the extra missions come first, then the face of the page, then the enlarged chat. What none of
// them takes goes to the base class.
void MyPageController::OnPressAndroidBackKey() {
  Log::Debug("MyPage Androidバックキー");
  if (IEventMask::Instance()->BlocksBackKey()) return Log::Debug("ローディング、シーン遷移中は無効");
  if (isAnimation) return Log::Debug("アニメーション中は無効");
  if (!IsOpenPopup()) {
    // During the arrival the key works only for an open popup.
    if (!hasMovedIn) return;
    if (extraMissionContentParts->IsPopupOpened()) return extraMissions->OnExtraMissionCloseButtonClicked();
    if (myPageFadeView->GoBack()) return;
    if (const auto& chat = Parts().worldChatView; chat->IsLarge()) return chat->SwitchScaleWindow();
  }
  // A login bonus popup is closed through its own component, which the base class would bypass.
  if (const auto bonus = GetCurrentPopupView<View::MyPage::BaseLoginBonusPopup>())
    return loginBonus->OnHideLoginBonusPopup(bonus, {});
  BaseController::OnPressAndroidBackKey();
}

void MyPageController::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  OnPressCardInternal(cardMstId, cardDataId, std::move(view), true, true, false);
}

void MyPageController::OnClickCharacter(CharacterModelPtr character) {
  if (!character) return;
  // Only a character with neither id goes to the base class. With data id 0 and user id 12, the
  // profile of user 12 opens.
  if (character->CharacterDataId() == 0 && character->UserId() == 0) return BaseController::OnClickCharacter(character);
  OnTransitionSceneStart("ProfileTop", Profile::ProfileTopInitialData{character->UserId()});
}

void MyPageController::OnGoToGveTopButtonClicked() {
  OnTransitionSceneStart("GveTop", GveTopInitialData{GveTopInitialData::FromScene::mypage});
}

// Leads to one of three places. A guild that didn't win gets the tournament schedule; a winning
// one gets the award screen once the award's start time has passed, and until then it watches the
// final battle.
void MyPageController::OnMvpAwardButtonClicked() {
  const auto& award = myPageDataModel->vozMvpAwardInfo;
  if (!award) return;
  if (!award->isWinGuild)
    return OnTransitionSceneStart("VozTournamentSchedule", VozTournamentSchedule::VozTournamentScheduleInitialData());
  // Without watching info the fields of a default object are passed on.
  const auto battle = award->watchingInfo.value_or(Net::Http::MyPage::WatchingInfo());
  // The start time comes in Japanese time and has to be converted before it is compared.
  if (DateUtil::IsPastDate(ServerTime::GetConvertTimeFromJst(award->mvpAwardStartTime)))
    return OnTransitionSceneStart("VozMvpAward", VozMvpAward::VozMvpAwardInitialData{.battleNum = battle.battleNum,
                                                                                     .gvgDataId = battle.gvgDataId});
  SpectateInitialData final{.battleNum = battle.battleNum,
                            .gvgDataId = battle.gvgDataId,
                            .ownGuildId = battle.winVozGuildDataId,
                            .gvgPlayType = GvgPlayType::DelayPlay,
                            .isVOZTournament = true,
                            .isGvgPlayer = true};
  // The shard id is passed on one lower than it came: 3 becomes 2.
  final.firestoreShardId = battle.fireShardId - 1;
  GvgBattle::WatchVozBattle(*this, final);
}

void MyPageController::OnCharacterVoiceButtonClicked() {
  // Does nothing while no character is set.
  if (characterModel) CharacterVoiceManager::PlayMypageRandom(*characterModel);
}

void MyPageController::OnCharacterChangeButtonClicked() {
  OnTransitionSceneStart("DeckJobSelection",
                         Deck::DeckJobSelectInitialDataByTransitionType{Deck::DeckJobSelectionTransitionType::Mypage});
}

// Puts the character back in place after a move to its story. The reset at the end clears the mark
// in the scene's initial data, so a second call changes nothing.
void MyPageController::OnResetCharacterTransform() {
  auto* initial = GetCurrentSceneInitialData().As<InitialData>();
  if (!initial || !initial->characterStoryUiData || !initial->characterStoryUiData->isTransitionToCharacterStory)
    return;
  spineContainer->ResetTransform();
  initial->characterStoryUiData.reset();
}

// Can switch the cursor off as well, unlike ShowFooterBadges.
void MyPageController::OnSetGachaConductCursor(bool isActive) {
  FooterCanvas::Instance()->ActivateGachaConduction(isActive);
}

void MyPageController::OnRoyalUserButtonClicked() {
  // The popup's data is built from the loaded model, so that must be there before the button can
  // be used.
  OnShowPopup(RoyalUserServiceInfoPopup::PopupName, RoyalUserServiceInfoPopup::InitialData::Of(*myPageDataModel));
}

void MyPageController::OnBanner(const Banner& banner) {
  if (banner) banners->OnBanner(banner);
}

void MyPageController::CMResetPlayerPrefs() {
  // This is the only key that goes; all other preferences stay.
  Preferences::Delete("WorldChat_Translate");
  Preferences::Save();
}

}  // namespace Varek::Controller::MyPage
