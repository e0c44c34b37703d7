/*
 * Shows the members of one championship guild by reusing the ordinary guild member list and
 * replacing only what differs. The overrides put another view into the base class's slot, fetch
 * the members with the championship's own request, and send a tapped member to the championship
 * profile. A guild that is missing or has no members ends in a popup whose OK leads to the home
 * page.
 */
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/member/GuildMemberListController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/profile/VozProfileTopInitialData.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/voz_guild/VozGuildInformation.h"

namespace Varek::Controller::VozGuild {

// The members of a guild of the championship, and the way to their profiles.
class VozGuildMemberListController : public GuildMemberListController {
 public:
  void OnClickCharacter(CharacterModelPtr characterModel) override {
    if (!characterModel) return;
    // The place in the list is kept before the transition starts, while the list is still there to
    // be read.
    KeepPlace();
    OnTransitionSceneStart("VozProfileTop", Profile::VozProfileTopInitialData{
                                                .vozGuildDataId = initialGuildModel->GuildDataModel().guildDataId,
                                                .vozUserId = characterModel->UserId()});
  }
  void OnPressCharacter(CharacterModelPtr characterModel) override { OnClickCharacter(characterModel); }

 private:
  void OnCreate() override {
    GuildMemberListController::OnCreate();
    // Base class code that works through guildMemberListParts reaches the championship's view from
    // here on. It comes after the base OnCreate, so nothing done there can replace it.
    static_cast<Ref<GuildMemberListParts>&>(guildMemberListParts) = vozGuildMemberListParts;
  }

  RoutineOf<bool> InitializeModel() override {
    const auto answer =
        co_await GuildApi::VozGuildMemberList({initialGuildModel->GuildDataModel().guildDataId}, {},
                                              Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage));
    if (!answer) co_return false;
    // The order matters: the guild's old member list is emptied, the list model is built from the
    // answer, and only then is the guild asked whether it has members.
    initialGuildModel->SetGuildUserModelList({});
    guildMemberListModel.emplace(initialGuildModel, answer->guildMemberList);
    if (!initialGuildModel->ExistsGuildMember()) LeaveForHome("ギルドメンバーが存在していません");
    // False also for an empty guild, for which LeaveForHome has just opened its popup.
    co_return initialGuildModel->ExistsGuildMember();
  }

  void LeaveWithoutGuild() override { LeaveForHome("ギルドが存在しません。"); }

  void LeaveForHome(const char* reason) {
    // The transition mask goes first, so that the popup can be answered.
    IEventMask::Instance()->Hide(MaskType::Transition);
    OnShowPopup(CommonOKPopupName,
                GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(reason),
                                           .okAct = [this] { OnTransitionSceneStart(SceneType::Mypage); }});
  }

  WIRED(View::VozGuild::VozGuildMemberListParts, vozGuildMemberListParts);
};
SCENE("VozGuildMemberList", VozGuildMemberListController);

}  // namespace Varek::Controller::VozGuild
