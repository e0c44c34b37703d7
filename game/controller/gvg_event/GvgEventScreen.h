#pragma once
#include "game/controller/guild/BaseGuildController.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Controller::GvgEvent {

// The base of the league's screens. They stand in front of the background of the phase, and lead to guilds.
class GvgEventScreen : public Guild::BaseGuildController, public IGuildInformationhEventHandler {
 public:
  // As the league's top has chosen it last; None before that.
  static inline BackType backType = BackType::None;

  void OnClickGuildInformationButton(int guildDataId) override;  // below 1: the guild has been dissolved

 protected:
  void OnCreate() override;  // until the screen knows better, the background stays as it is
  // For the pages behind the league's top, which live on what it knows: a banner may lead past it.
  void GoToTopInstead();
  // For the call without which the screen has nothing to show: the player reads why, and goes back.
  ApiErrors LeaveAfterError();
};

}  // namespace Varek::Controller::GvgEvent
