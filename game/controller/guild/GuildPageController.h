#pragma once
#include "game/controller/guild/BaseGuildController.h"
#include "game/event_handler/guild/GuildInitialData.h"
#include "game/model/guild/GuildTopModels.h"

namespace Varek::Controller::Guild {

// A page behind a guild's top, which is opened with that guild. Without one it leads to the player's own. Its base is
// one of the guilds' screens.
template <class Screen>
class GuildPage : public Screen {
 public:
  void Initialize(const BaseInitialData& data) override;
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Guild; }

 protected:
  void OnStart() override;
  // Fetches what the page shows. False: the player is being led elsewhere, or told of an error that does so.
  virtual RoutineOf<bool> InitializeModel() { co_return true; }
  virtual void InitializeView() = 0;
  // It was opened without a guild, or with one that isn't there any more.
  virtual void LeaveWithoutGuild() { LeaveForOwnGuild(); }
  // To the page of the player's own guild, which the way back doesn't lead away from again.
  void LeaveForOwnGuild();
  // Before the player changes something: brings the own guild up to date, which other leaders change, too.
  void Refresh(const Ptr<GuildModel>& ownGuild, Callback<> then);

  WIRED(Text, titleText);
  WIRED(Button, backButton);
  Ptr<GuildModel> initialGuildModel;

 private:
  Routine Start();
};

class GuildPageController : public GuildPage<BaseGuildController> {
 protected:
  // None after an error.
  RoutineOf<std::optional<GuildTitleModels>> FetchTitles();
};

}  // namespace Varek::Controller::Guild
