// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/config/SceneType.h"
#include "game/view/guild/GuildButtons.h"

// Buttons of a guild's leaders, and those by which one guild asks another. No screen answers them.
namespace Varek::EventHandler::Guild {

// Pairs buttons about guilds and their members with the interfaces that a screen implements to
// answer them. Whoever fills a row first hands the button its guild, user or scene; the button
// keeps that until it is pressed, and Execute then passes it to the handler. The buttons decide
// nothing themselves, and setting one again replaces what it held.
class IGuildUnionRequestEventHandler {
 public:
  virtual void OnClickUnionRequestButton(int guildDataId, const std::string& guildName, int guildJoinMember,
                                         bool isAutoUnionAccept) = 0;
  virtual void OnClickUnionRequestCancelButton(int guildDataId, const std::string& guildName) = 0;
};
class IGuildMemberRemoveEventHandler {
 public:
  virtual void OnClickRemove(int guildDataId, int removeUserId) = 0;
};
class IGuildMemberWithdrawalEventHandler {
 public:
  // Needs no id, as it concerns the player who presses.
  virtual void OnClickWithdrawal() = 0;
};
class IGuildMasterMigrationEventHandler {
 public:
  virtual void OnClickMasterMigration(int migratedUserId) = 0;
};
class IGuildSubMasterSettingEventHandler {
 public:
  // One method for both directions: isSetting is true to make the user a sub-master and false to
  // take that away.
  virtual void OnClickSubMasterSetting(int settingUserId, bool isSetting) = 0;
};
class IGuildTransitionEventHandler {
 public:
  virtual void OnClickTransition(int guildDataId, SceneType sceneType) = 0;
};

}  // namespace Varek::EventHandler::Guild

namespace Varek::View::Guild {

class GuildUnionRequestButton : public BaseButton<IGuildUnionRequestEventHandler> {
 public:
  // Must be called with a guild before the button can be pressed, because Execute reads the model
  // without a test for null.
  void SetGuildModel(Ptr<GuildModel> guild) { guildModel = std::move(guild); }

 private:
  void Execute(IGuildUnionRequestEventHandler& controller) override {
    // The values are read at the press and not when the model was set, so the handler gets what
    // the model holds by then.
    const auto& guild = guildModel->GuildDataModel();
    controller.OnClickUnionRequestButton(guild.guildDataId, guild.GuildName(), guild.joinMember,
                                         guild.isAutoUnionAccept);
  }

  Ptr<GuildModel> guildModel;
};

class GuildUnionRequestCancelButton : public BaseButton<IGuildUnionRequestEventHandler> {
 public:
  // The same condition as for the request button: the model must be there before the press.
  void SetGuildModel(Ptr<GuildModel> guild) { guildModel = std::move(guild); }

 private:
  void Execute(IGuildUnionRequestEventHandler& controller) override {
    controller.OnClickUnionRequestCancelButton(guildModel->GuildDataModel().guildDataId,
                                               guildModel->GuildDataModel().GuildName());
  }

  Ptr<GuildModel> guildModel;
};

class GuildMemberListRemoveButton : public BaseButton<IGuildMemberRemoveEventHandler> {
 public:
  // Guild and user are set together, so that the handler never gets a user with the guild of an
  // earlier row.
  void SetCondition(int guild, int user) {
    guildDataId = guild;
    removeUserId = user;
  }

 private:
  void Execute(IGuildMemberRemoveEventHandler& controller) override {
    controller.OnClickRemove(guildDataId, removeUserId);
  }

  int guildDataId{}, removeUserId{};
};

// It has nothing to keep, so the method to call is given as a template argument and no Execute is
// written.
class GuildMemberListWithdrawalButton : public ClickButton<&IGuildMemberWithdrawalEventHandler::OnClickWithdrawal> {};

class GuildMasterMigrationButton : public BaseButton<IGuildMasterMigrationEventHandler> {
 public:
  // Until this is called the id is 0, and a press would pass that on.
  void SetCondition(int user) { migratedUserId = user; }

 private:
  void Execute(IGuildMasterMigrationEventHandler& controller) override {
    controller.OnClickMasterMigration(migratedUserId);
  }

  int migratedUserId{};
};

class GuildSubMasterSettingButton : public BaseButton<IGuildSubMasterSettingEventHandler> {
 public:
  // The caller says which state is wanted, not which one the member has now: true for a member to
  // be promoted, false for one to be stepped down.
  void SetCondition(int user, bool isToBe) {
    settingUserId = user;
    isSetting = isToBe;
  }

 private:
  void Execute(IGuildSubMasterSettingEventHandler& controller) override {
    controller.OnClickSubMasterSetting(settingUserId, isSetting);
  }

  int settingUserId{};
  bool isSetting{};
};

class GuildTransitionButton : public BaseButton<IGuildTransitionEventHandler> {
 public:
  // The scene travels with the guild, so one kind of button can lead to different scenes.
  void SetGuildInfo(int guild, SceneType scene) {
    guildDataId = guild;
    sceneType = scene;
  }

 private:
  void Execute(IGuildTransitionEventHandler& controller) override {
    controller.OnClickTransition(guildDataId, sceneType);
  }

  int guildDataId{};
  SceneType sceneType{};
};

}  // namespace Varek::View::Guild
