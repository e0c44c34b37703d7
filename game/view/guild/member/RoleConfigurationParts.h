/*
 * Declares the panel for a guild's roles, its two kinds of row and the buttons on them. Choices go
 * down by direct calls from the panel to its rows. The way up is a search through the parents at
 * run time, so a role row has to sit inside the panel, and an appointment or dismissal button
 * inside a member row.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/Copies.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/guild/GuildButtons.h"

// The roles of a guild, and who has them. The leaders choose a role, and then its members.
namespace Varek::View::Guild {

class RoleConfigurationParts;

// A role, with how many have it.
class GuildRoleList : public Component {
 public:
  // None hides both buttons; the other two values show one each, never both.
  enum class RoleButtonType { None, Setting, Migration };

  void Initialize(int ownRoleMstId, const GuildRoleMstModel& role, const GuildModel& guild);
  static RoleButtonType GetRoleButtonType(int ownRoleMstId, int targetRoleMstId, int joinMember);

 private:
  void OnCreate() override;
  void OnClickRoleConfigurationButton();

  WIRED_LIST(Image, gvgRoleIconImageList, 3);  // by role, from 1
  WIRED(Text, guildRoleNameValueText);
  WIRED(Text, guildRoleNumValueText);
  WIRED(Text, guildRoleDetailValueText);
  WIRED(Button, guildRoleSetButton);
  WIRED(Button, guildMasterMigrationButton);
  int guildRoleMstId{};
};

class GuildRoleMemberList;

// Takes the handler's member function as a template argument, so a new operation needs just
// another subclass and its instantiation in the source.
template <auto Operation>
class GuildRoleButton : public BaseButton<IGuildRoleEventHandler> {
  void Execute(IGuildRoleEventHandler& controller) override;
};
class GuildAppointButton : public GuildRoleButton<&IGuildRoleEventHandler::OnClickAppointButton> {};
class GuildDismissalButton : public GuildRoleButton<&IGuildRoleEventHandler::OnClickDismissalButton> {};

// A member who may be given the chosen role, or relieved of it.
class GuildRoleMemberList : public Component {
 public:
  void Initialize(const Ptr<GuildUserModel>& member, const Ptr<GuildUserModel>& ownGuildUserModel);
  // Call it after Initialize, as it reads the member kept there.
  void OnSetGuildRoleButtonView(int selectedGuildRoleMstId, bool canAppointRole);

  int SelectedGuildRoleMstId() const { return selectedRole; }
  const Ptr<Model::Guild::GuildUserModel>& GuildUserModel() const { return guildUserModel; }

 private:
  WIRED(JobParts, jobParts);
  WIRED_LIST(Image, gvgRoleIconImageList, 3);
  WIRED(Text, memberNameValueText);
  WIRED(Text, memberRankValueText);
  WIRED(Text, totalPowerValueText);
  WIRED(GuildAppointButton, guildRoleSetButton);
  WIRED(GuildDismissalButton, roleReleaseButton);

  // The type is qualified because the method GuildUserModel() hides its plain name in this class.
  // The viewer's own model may be null, the member's may not.
  Ptr<Model::Guild::GuildUserModel> guildUserModel, ownGuildUserModel;
  // The role last chosen in the panel, not the one the member holds; 0 until one is chosen.
  int selectedRole{};
};

// Initialize comes first, then SetGuildRoleMemberButton for each role chosen. Switching the view
// alone changes no row.
class RoleConfigurationParts : public Component {
 public:
  void Initialize(const Ptr<GuildModel>& guild);
  void OnSetGuildRoleConfigurationView(bool isGuildRole);  // the roles, or else the members
  void SetGuildRoleMemberButton(int guildRoleMstId);

 private:
  void OnCreate() override;
  // Brings the panel back to the roles whenever it is enabled, even if it was left at the members.
  // It only shows and hides controls, so it needs no guild yet.
  void OnEnable() override { OnSetGuildRoleConfigurationView(true); }

  WIRED(Text, guildRoleNumValueText);
  WIRED(ScrollView, guildRoleViewList);
  WIRED(Text, guildRoleMemberNumValueText);
  WIRED(Button, guildRoleBackButton);
  WIRED(ScrollView, guildRoleMemberViewList);
  WIRED_TEMPLATE(GuildRoleList, guildRoleListPrefab);
  WIRED_TEMPLATE(GuildRoleMemberList, guildRoleMemberListPrefab);
  // In the order of the roles shown, which can be fewer than the guild has.
  std::vector<Ref<GuildRoleList>> guildRoleList;
  std::vector<Ref<GuildRoleMemberList>> guildRoleMemberList;
  // Kept after Initialize, because names, counts and limits are read from it each time a role is
  // chosen.
  Ptr<GuildModel> guildModel;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::RoleConfigurationParts;
}
