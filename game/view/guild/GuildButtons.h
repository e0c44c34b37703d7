/*
 * Carries a tap from a button to the screen that handles it, together with whatever the button
 * stands for. The code that builds a row hands over a model or an id through a setter, which
 * merely stores it. On a tap, Execute reads the stored value and calls a method of the handler
 * interface named in the base class. Buttons with nothing to carry just name that method as the
 * argument of ClickButton. Where Execute dereferences a model, the setter must have run before the
 * button can be tapped.
 */
#pragma once
#include "game/event_handler/guild/GuildListEvents.h"
#include "game/event_handler/guild/GuildMemberEvents.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"
#include "game/model/guild/GuildInvitationModels.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/common/button/BaseButton.h"

// The buttons on guilds' rows and pages. Who makes the row says whom it stands for.
namespace Varek::View::Guild {

using namespace EventHandler::Guild;

// --- Ways into a guild

class GuildJoinRequestButton : public BaseButton<IGuildJoinRequestEventHandler> {
 public:
  // The button shares the model with its row, so a change to the guild after this call shows in
  // what a later tap sends.
  void SetGuildModel(Ptr<GuildModel> guild) { guildModel = std::move(guild); }
  // Any positive id wins over the model, whichever was set last. A button that is used again for a
  // model needs the id back at 0.
  void SetJoinRequestGuildDataId(int value) { guildDataId = value; }  // goes before the model

 private:
  // With an id of 42 the handler gets 42 and nothing else, and the model may be null. With an id
  // of 0 the model is needed, and its name, its way of accepting members and whether it is full go
  // along.
  void Execute(IGuildJoinRequestEventHandler& controller) override {
    if (guildDataId > 0) return controller.OnClickJoinRequestButton(guildDataId);
    const auto& guild = guildModel->GuildDataModel();
    controller.OnClickJoinRequestButton(guild.guildDataId, guild.GuildName(), guild.IsAutoJoinAccept(),
                                        guildModel->IsMaxJoinMember());
  }

  Ptr<GuildModel> guildModel;
  // Starts at 0, which means that no id was given and the model counts.
  int guildDataId{};
};

class GuildJoinRequestCancelButton : public BaseButton<IGuildJoinRequestEventHandler> {
 public:
  void SetGuildModel(Ptr<GuildModel> guild) { guildModel = std::move(guild); }

 private:
  // There is no way round the model here as there is for the request itself: the id and the name
  // both come from it.
  void Execute(IGuildJoinRequestEventHandler& controller) override {
    controller.OnClickJoinRequestCancelButton(guildModel->GuildDataModel().guildDataId,
                                              guildModel->GuildDataModel().GuildName());
  }

  Ptr<GuildModel> guildModel;
};

// One body serves both answers to a request. Operation is a pointer to a method of the handler,
// fixed at compile time, so approving and denying differ in their type alone and can't be mixed up
// at run time.
template <auto Operation>
class GuildJoinRequestAnswerButton : public BaseButton<IGuildReceiveJoinRequestEventHandler> {
 public:
  // The request is const: the button passes it on by reference, and changing its state is left to
  // the handler.
  void SetGuildJoinRequestModel(Ptr<const GuildJoinRequestModel> request) {
    guildJoinRequestModel = std::move(request);
  }

 private:
  void Execute(IGuildReceiveJoinRequestEventHandler& controller) override {
    (controller.*Operation)(*guildJoinRequestModel);
  }

  Ptr<const GuildJoinRequestModel> guildJoinRequestModel;
};
// A class of its own, not an alias, so that it can be wired and found by its own name.
class GuildJoinRequestApprovalButton
    : public GuildJoinRequestAnswerButton<
          &IGuildReceiveJoinRequestEventHandler::OnClickGuildJoinRequestApprovalButton> {};
class GuildJoinRequestDenyButton
    : public GuildJoinRequestAnswerButton<&IGuildReceiveJoinRequestEventHandler::OnClickGuildJoinRequestDenyButton> {};

class GuildInvitationButton : public BaseButton<IGuildInvitationEventHandler> {
 public:
  void SetGuildInvitationMemberModel(Ptr<const GuildInvitationMemberModel> member) {
    guildInvitationMemberModel = std::move(member);
  }
  // For a player who is known by id and name without an invitation model. An id of 0 or less makes
  // Execute fall back on the model.
  void SetGuildInvitationUserData(int id, std::string name) {  // goes before the model
    userId = id;
    userName = std::move(name);
  }

 private:
  // The two calls are overloads of one handler method. The model is dereferenced only when no
  // positive id is stored, so either setter is enough.
  void Execute(IGuildInvitationEventHandler& controller) override {
    if (userId > 0) return controller.OnClickInvitationButton(userId, userName);
    controller.OnClickInvitationButton(*guildInvitationMemberModel);
  }

  Ptr<const GuildInvitationMemberModel> guildInvitationMemberModel;
  int userId{};
  std::string userName;
};

class GuildInvitationCancelButton : public BaseButton<IGuildInvitationEventHandler> {
 public:
  void SetGuildInvitationMemberModel(Ptr<const GuildInvitationMemberModel> member) {
    guildInvitationMemberModel = std::move(member);
  }

 private:
  // Needs the model in each case, since a button for cancelling has no setter for a bare id and
  // name.
  void Execute(IGuildInvitationEventHandler& controller) override {
    controller.OnClickInvitationCancelButton(*guildInvitationMemberModel);
  }

  Ptr<const GuildInvitationMemberModel> guildInvitationMemberModel;
};

class GuildInvitationResponseActionButton : public BaseButton<IGuildInvitedEventHandler> {
 public:
  using ResponseActionType = IGuildInvitedEventHandler::ResponseActionType;

  // Unlike the buttons above, this one holds the guild by value. Later changes to the caller's
  // object don't reach it, and the setter has to be called again to refresh it.
  void SetGuildInvitedToGuildModel(GuildInvitedToGuildModel guild, JoinMenuType type) {
    guildInvitedToGuildModel = std::move(guild);
    joinMenuType = type;
  }

 private:
  void Execute(IGuildInvitedEventHandler& controller) override {
    controller.OnClickInvitationResponseActionButton(guildInvitedToGuildModel, actionType, joinMenuType);
  }

  // Which answer the button gives belongs to the button and not to the row, so one class can serve
  // several answers. It is an approval unless set otherwise.
  AUTHORED(ResponseActionType, actionType, ResponseActionType::Approval);
  GuildInvitedToGuildModel guildInvitedToGuildModel;
  // Isn't used here, just handed back to the handler along with the answer.
  JoinMenuType joinMenuType{};
};

// Shows those that the player has asked, from the first.
class GuildJoinRequestListViewButton : public BaseButton<IGuildSearchEventHandler> {
  void Execute(IGuildSearchEventHandler& controller) override { controller.OnClickShowApplyingGuildButton(0, 1); }
};

// --- Members

class GuildLeaveButton : public ClickButton<&IGuildMemberManagementEventHandler::OnClickGuildLeaveButton> {};
class GuildDissolutionButton : public ClickButton<&IGuildMemberManagementEventHandler::OnClickGuildDissolutionButton> {
};

class GuildRemoveMemberButton : public BaseButton<IGuildMemberManagementEventHandler> {
 public:
  void SetGuildUserModel(Ptr<GuildUserModel> member) { guildUserModel = std::move(member); }

 private:
  // The name and the reservation for removal are read at the tap, not when the row is filled, so
  // the handler gets the model's state of that moment.
  void Execute(IGuildMemberManagementEventHandler& controller) override {
    const auto& member = guildUserModel->GuildUserDataModel();
    controller.OnClickRemoveMemberButton(member.UserId(), member.Name(), member.RemoveReservationStatus());
  }

  Ptr<GuildUserModel> guildUserModel;
};

// --- On a guild's page

class GuildConfigurationButton : public ClickButton<&IGuildTopEventHandler::OnClickGuildConfigurationButton> {};
class GuildTacticsDescriptionButton : public ClickButton<&IGuildTopEventHandler::OnClickGuildTacticsDescriptionButton> {
};
class GuildJoinInformationButton : public ClickButton<&IGuildTopEventHandler::OnClickJoinInformationButton> {};
class GuildTitleHistoryButton : public ClickButton<&IGuildTopEventHandler::OnClickGuildTitleHistoryButton> {};
class GuildContinuationRewardButton : public ClickButton<&IGuildTopEventHandler::OnClickGuildContinuationRewardButton> {
};
class GuildGuildMemberListButton : public ClickButton<&IGuildMemberListEventHandler::OnClickGetGuildMemberList> {};
class GuildGvgReplayButton : public ClickButton<&IGuildGvgReplayEventHandler::OnClickGvgReplayButton> {};
class GuildTutorialMovieListButton
    : public ClickButton<&IGuildTutorialMovieListEventHandler::OnClickShowTutorialMovieList> {};
class ShowGuildUserConfigPopupButton
    : public ClickButton<&IGuildUserConfigEventHandler::OnClickShowGuildUserConfigPopup> {};

class GuildTutorialMovieButton : public BaseButton<IGuildTutorialMovieEventHandler> {
  // The movie is a property of the button itself, so no setter has to run before a tap.
  AUTHORED(MoviePattern, tutorialMoviePattern, MoviePattern::GvGTutorialMovie1);
  void Execute(IGuildTutorialMovieEventHandler& controller) override {
    controller.OnClickTutorialMovieButton(tutorialMoviePattern);
  }
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildInvitationButton;
using View::Guild::GuildInvitationCancelButton;
using View::Guild::GuildInvitationResponseActionButton;
using View::Guild::GuildJoinRequestApprovalButton;
using View::Guild::GuildJoinRequestButton;
using View::Guild::GuildJoinRequestCancelButton;
using View::Guild::GuildJoinRequestDenyButton;
}  // namespace Varek
