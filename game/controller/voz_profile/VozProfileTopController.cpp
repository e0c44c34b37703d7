/*
 * Shows the championship profile of one player, named by guild id and user id. Initialize stores
 * these two ids, and Start uses them to request the profile, fill the view and only then begin the
 * transition. Missing ids or a failed request lead to the home page. The buttons for weapons and
 * nightmares switch what the view shows, while those for the guild and the title open other
 * scenes.
 */
#include "common/core/SoundEventTrigger.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/profile/IProfileEventHandler.h"
#include "game/event_handler/profile/UserTitleSelectInitialData.h"
#include "game/event_handler/profile/VozProfileTopInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/net/profile/ProfileApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/voz_profile/VozProfileTopParts.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::Controller::VozProfile {

// A player of the championship, by their guild there. Of the profile's buttons those answer that change nothing.
class VozProfileTopController : public BaseController, public IProfileEventHandler {
 public:
  using InitialData = Profile::VozProfileTopInitialData;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    // Missing data, or data of another type, leaves initialData empty. Start checks for that
    // before anything reads the ids.
    if (const auto* initial = data.As<InitialData>()) initialData = *initial;
  }

  void OnProfileGuildButtonClicked(int vozGuildDataId, bool, bool) override {
    View::VozTournament::OpenVozGuild(vozGuildDataId);
  }
  void OnWeaponButtonClicked() override {
    // The view reports whether it switched to the weapons. The click is heard only if it did, so a
    // button without effect stays silent.
    if (vozProfileTopParts->SetWeaponData()) SoundEventTrigger::Play(CommonSeType::SeButtonClick);
  }
  void OnNightmareButtonClicked() override {
    if (vozProfileTopParts->SetNightmareData()) SoundEventTrigger::Play(CommonSeType::SeButtonClick);
  }
  void OnUserTitleSelectButtonClicked() override {
    // initialData is read without a check, because Start doesn't present the screen when it is
    // empty.
    OnTransitionSceneStart("UserTitleSelect", Profile::UserTitleSelectInitialData{initialData->vozUserId});
  }

  void OnUserNameOkButtonClicked(Ref<View::Profile::UserNameEditPopupParts>) override {}
  void OnUserCommentOkButtonClicked(Ref<View::Profile::UserCommentEditPopupParts>) override {}
  void OnGuildInvitationButtonClicked(bool, bool) override {}
  void OnUnFollowButtonClicked() override {}
  void OnUnBlockButtonClicked() override {}
  void OnChatButtonClicked(bool) override {}

 private:
  void OnStart() override { StartTask(Start()); }

  Routine Start() {
    const auto masks = IEventMask::Instance();
    masks->Show(MaskType::Transition);
    const auto goHome = [this] { OnTransitionSceneStart(SceneType::Mypage); };
    if (!initialData) {
      constexpr TextKey somethingWentWrong{20775};
      Log::Error("VozProfileTopController.initalData Null");
      // This path never reaches the transition, so the mask shown above must be taken away by hand
      // before the popup asks for an answer.
      masks->Hide(MaskType::Transition);
      OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = somethingWentWrong(), .okAct = goHome});
      co_return;
    }
    const auto flags = co_await GetFlagDictionary();
    const auto leave = ShowErrors(goHome);
    // Both ids are sent, since the profile belongs to a user within a guild of the championship.
    const auto answer = co_await ProfileApi::GetVozVarekTargetProfileData(
        {initialData->vozGuildDataId, initialData->vozUserId}, {}, leave);
    if (!answer) co_return;
    vozProfileTopParts->SetUI(*answer, flags);
    // The filled view gets the rest of this frame to settle before the transition shows it.
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  WIRED(View::VozProfile::VozProfileTopParts, vozProfileTopParts);
  std::optional<InitialData> initialData;
};
SCENE("VozProfileTop", VozProfileTopController);

}  // namespace Varek::Controller::VozProfile
