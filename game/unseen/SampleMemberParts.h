// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/unseen/SampleRankingParts.h"
#include "game/unseen/SampleValues.h"
#include "game/view/common/Copies.h"
#include "game/view/common/popup/PopupView.h"

// Early cards and popups about a guild's members, which are filled with samples. No button leads to them.
namespace Varek::View::Guild {

using SampleValue = std::optional<std::string>;

// --- Cards

// One who asks to join. The card switches between what they fight like and where they come from.
class GuildJoinRequestUserParts : public Component {
 public:
  // Each call turns the card over. OnStart makes the first one, so the next call from elsewhere
  // shows the figure, the guild's name and the login.
  void OnSetUserStatusParts();
  void SetUserButton(int group);  // 1: answer, 2: invite, 3: delete
  // The folder is written out because the constant for it in SampleMemberParts.cpp can't be seen
  // from here.
  void SetUserIconImage(const SampleValue& name) { ShowPicture(*userIconImage, "Image/Varek/Item/", name); }
  void SetUserNameValueText(const SampleValue& name, const SampleValue& level) {
    // A name without a level, or the reverse, counts as no value. The wrapping gives both branches
    // one type. "A" and "12" give "A LV.12".
    ShowValue(*userNameValueText, name && level ? SampleValue(*name + " LV." + *level) : std::nullopt);
  }

 private:
  void OnStart() override;

  WIRED(Image, userIconImage);
  WIRED(Text, userNameValueText);
  WIRED(Image, favoriteKavriMemberCardImage);
  WIRED(Image, favoriteKavriMemberAvaterImage);
  WIRED(Text, gvgJoinParts);
  WIRED(Text, gvgPowerParts);
  WIRED(Text, gvgActionParts);
  WIRED(Text, affiliationGuildNameParts);
  WIRED(Text, favoriteKavriMember1Parts);
  WIRED(Text, userLoginParts);
  // This one shows beside userJoinButton in group 1, while userDeletedButton002 belongs to group 3
  // alone, so SetUserButton never leaves both visible.
  WIRED(Button, userDeletedButton001);
  WIRED(Button, userJoinButton);
  WIRED(Button, userInvitationButton);
  WIRED(Button, userDeletedButton002);
  // The side that the next switch will show, not the one on screen: once OnStart has run it is
  // false while the status side is visible.
  bool isStatus = true;
};

// The member card that GuildMemberContentGroup copies; RoleSettingContentGroup uses
// GuildMemberParts instead. It fills itself in OnStart, so each copy brings its own samples.
class GuildMemberListPartsOld : public Component {
 public:
  void OnSetCardAvatar();  // between the member's card and figure
  void SetButtons(bool isWithdrawal);

 private:
  void OnStart() override;

  WIRED(Text, rankingValueText);
  WIRED(Image, actionIconImage);
  WIRED(Text, memberNameValueText);
  WIRED(Image, cardImage);
  WIRED(Image, avatarImage);
  WIRED(Image, roleIconImage);
  WIRED(Text, roleValueText);
  WIRED(Text, powerValueText);
  WIRED(Text, rearguardGvgTimeValueText);
  WIRED(Text, loginDaysValueText);
  WIRED(Button, withdrawalButton);
  WIRED(Button, removeButton);
  // What the next switch will show: false for the figure, true for the card picture. OnStart
  // switches once, so from then on it is true until the next call.
  bool isKavriMemberCard = false;
};

// Keeps no state of its own: which button shows depends only on the last call of SetRoleButton,
// and OnStart makes the first with true.
class GuildMemberParts : public Component {
 public:
  void SetRoleButton(bool isSet);  // whether the member has the role

 private:
  void OnStart() override;

  WIRED(Image, settingIconImage);
  WIRED(Image, cardImage);
  WIRED(Image, actionIconImage);
  WIRED(Text, memberNameValueText);
  WIRED(Image, roleIconImage);
  WIRED(Text, roleValueText);
  WIRED(Text, powerValueText);
  WIRED(Text, loginDaysValueText);
  WIRED(Button, releaseButton);
  WIRED(Button, appointmentButton);
};

// A card for a role, with one button or the other depending on the type of member. OnStart chooses
// type 1, so a caller who wants another type has to set it after that.
class GuildRoleParts : public Component {
 public:
  void SetButton(int memberType);  // 1: set the role, 2: hand the guild over

 private:
  void OnStart() override;

  WIRED(Image, roleIconImage);
  WIRED(Text, roleSettingValueText);
  WIRED(Text, roleNameValueText);
  WIRED(Text, roleDetailValueText);
  WIRED(Button, settingButton);
  WIRED(Button, authorityChangeButton);
  // The last type passed to SetButton; 0, which shows neither button, is its value before the
  // first call.
  int guildMemberTypeNum{};
};

// OnStart writes a sample picture and text, so values set before then are replaced.
class MemberAbsence : public Component {
 public:
  // The folder is the same as cardFolder in SampleMemberParts.cpp and has to be changed with it.
  void SetMobCharaImage(const SampleValue& name) { ShowPicture(*mobCharaImage, "Image/Varek/Card/", name); }
  void SetMobCharaValueValueText(const SampleValue& text) { ShowValue(*mobCharaValueText, text); }

 private:
  void OnStart() override;
  WIRED(Image, mobCharaImage);
  WIRED(Text, mobCharaValueText);
};

// --- Groups, which get so many more cards

template <class Card>
void AddCards(std::vector<Ref<Card>>& cards, const Ref<Card>& original, SceneObject* parent, int count) {
  // Adds to the list and never clears it, so the groups below grow with each call. A count of 0 or
  // less adds nothing. All copies go under the one parent and come from the same original.
  for (int i = 0; i < count; i++) cards.push_back(AddCopy(original, parent));
}

// Has no OnStart, so it holds no copies until someone asks for them.
// InvitationApprovalManagementController uses three such groups and adds five cards to each.
class GuildJoinRequestUserGroupParts : public Component {
 public:
  // The count says how many cards to add, not how many there will be: 5 and then 2 make seven.
  void SetGuildJoinRequestUserSelect(int count) {
    AddCards(guildJoinRequestUserList, guildJoinRequestUserParts, setGuildJoinRequestUserInstance.Get(), count);
  }

 private:
  WIRED(SceneObject, setGuildJoinRequestUserInstance);
  WIRED_TEMPLATE(GuildJoinRequestUserParts, guildJoinRequestUserParts);
  std::vector<Ref<GuildJoinRequestUserParts>> guildJoinRequestUserList;
};

// Works like the group above, with ranking cards as its copies, and likewise stays without copies
// until it is called.
class GuildGroupParts : public Component {
 public:
  void SetGuildRankingCard(int count) {
    AddCards(guildRankingGuildPartsList, guildRankingGuild, setGuildRankingGuildInstance.Get(), count);
  }

 private:
  WIRED(SceneObject, setGuildRankingGuildInstance);
  WIRED_TEMPLATE(GuildRanking::GuildRankingGuildParts, guildRankingGuild);
  std::vector<Ref<GuildRanking::GuildRankingGuildParts>> guildRankingGuildPartsList;
};

class GuildMemberContentGroup : public Component {
 public:
  // The name speaks of guilds, but the cards added here are those of members.
  void SetrecommendedGuildSelect(int count) {
    AddCards(guildMemberPartsList, guildMemberParts, setGuildMemberInstance.Get(), count);
  }

 private:
  // Five cards are there from the start, so a later call with 3 brings the group to eight.
  void OnStart() override { SetrecommendedGuildSelect(5); }
  WIRED(SceneObject, setGuildMemberInstance);
  WIRED_TEMPLATE(GuildMemberListPartsOld, guildMemberParts);
  std::vector<Ref<GuildMemberListPartsOld>> guildMemberPartsList;
};

// Holds two kinds of cards. They need a list each because their types differ, though both go under
// the same parent.
class RoleSettingContentGroup : public Component {
 public:
  void SetGuildRoleSelect(int count) { AddCards(guildRoleList, guildRoleParts, setGuildRoleInstance.Get(), count); }
  void SetGuildMemberSelect(int count) {
    // The parent is the one used for the roles too, so adding members doesn't take the role cards
    // away.
    AddCards(guildMemberList, guildMemberParts, setGuildRoleInstance.Get(), count);
  }

 private:
  WIRED(SceneObject, setGuildRoleInstance);
  WIRED_TEMPLATE(GuildRoleParts, guildRoleParts);
  WIRED_TEMPLATE(GuildMemberParts, guildMemberParts);
  std::vector<Ref<GuildRoleParts>> guildRoleList;
  std::vector<Ref<GuildMemberParts>> guildMemberList;
};

// --- Headings

class InvitationApprovalManagementFooterPagerParts : public Component {
 public:
  void SetMemberListCountValueText(const SampleValue& count, const SampleValue& max) {
    // Both parts are needed: "10" and "10" give "10/10", and one alone is passed on as no value.
    ShowValue(*memberListCountValueText, count && max ? SampleValue(*count + "/" + *max) : std::nullopt);
  }

 private:
  WIRED(Text, memberListCountValueText);
};

// Shows the caller's text as it comes. Unlike the pager above, it joins nothing, so the text must
// already contain all that should be read.
class GuildMemberListHeading : public Component {
 public:
  void SetGuildMemberListCountValueText(const SampleValue& text) { ShowValue(*guildMemberListCountValueText, text); }

 private:
  WIRED(Text, guildMemberListCountValueText);
};

class RoleSettingParts : public Component {
 public:
  // Takes the bare count, because the label is put in front of it inside; a caller who adds one
  // would show two.
  void SetRoleSettingCountText(const SampleValue& count);

 private:
  WIRED(Text, roleSettingCountText);
};

// --- Popups

class RoleAppointmentConfirmPopUp : public PopupView {
 public:
  // Both values are needed for the question. OnStart asks with samples, so the real names have to
  // be set after it.
  void SetRoleAppointmentConfirmValueText(const SampleValue& user, const SampleValue& role);

 private:
  void OnStart() override;
  WIRED(Text, roleAppointmentConfirmValueText);
};

class RoleReleaseConfirmPopUp : public PopupView {
 public:
  // Follows the same rules as in the appointment popup, with the user first and the role second,
  // but writes to its own text and asks about release.
  void SetRoleAppointmentConfirmValueText(const SampleValue& user, const SampleValue& role);

 private:
  void OnStart() override;
  WIRED(Text, roleReleaseConfirmValueText);
};

class GuildMemberListRemoveConfirmPopupParts : public PopupView {
 public:
  // Expects the finished question, line breaks included, and not just the member's name.
  void SetGuildMemberListRemoveConfirmValueText(const SampleValue& text) {
    ShowValue(*guildMemberListRemoveConfirmValueText, text);
  }

 private:
  void OnStart() override;
  WIRED(Text, guildMemberListRemoveConfirmValueText);
};

class GuildMemberListWithdrawaConfirmPopupParts : public PopupView {
 public:
  // As with removal, the caller passes the whole question; nothing is put round it here.
  void SetGuildMemberListWithdrawaConfirmValueText(const SampleValue& text) {
    ShowValue(*guildMemberListWithdrawaConfirmValueText, text);
  }

 private:
  void OnStart() override;
  WIRED(Text, guildMemberListWithdrawaConfirmValueText);
};

// Numbers count from 1. The chosen one can't be chosen again; 0 chooses none.
class UserConditionsSerchPopupParts : public PopupView {
 public:
  // 1 is freeBattle, 2 oneDayOneBattle and 3 oneDayTwoBattle. The choices of the other group are
  // not touched.
  void OnSetGvgJoinPartsButton(int number);
  // 1 is attack, 2 recovery and 3 support. The choices of the other group are not touched.
  void OnSetFavoriteActionPartsButton(int number);
  void OnSetResetButton();

 private:
  // Choose shows one half and hides the other: the button while the choice can be taken, the plain
  // object once it is taken.
  struct Choice : Component {
    WIRED(Button, EnableButton);
    WIRED(SceneObject, DisableButton);
  };

  // Ties the six buttons to the two methods above. The handlers keep a pointer to this popup, so
  // they must not outlive it.
  void OnCreate() override;
  void OnStart() override;
  // Takes a list of pointers because the choices are separate members here, not one wired list;
  // each caller decides by its order which number belongs to which choice.
  static void Choose(std::initializer_list<Choice*> choices, int number);

  // The numbers are not set by the order of these members but by the lists in
  // SampleMemberParts.cpp. A new choice has to be added both to the list in OnCreate and to the
  // one in the method that chooses, at the same place.
  WIRED(Choice, freeBattle);
  WIRED(Choice, oneDayOneBattle);
  WIRED(Choice, oneDayTwoBattle);
  WIRED(Choice, attack);
  WIRED(Choice, recovery);
  WIRED(Choice, support);
};

class UserNameSerchPopupParts : public PopupView {
 public:
  void OnSetUserNameSerchValueText() const;  // tells the log what stands there

 private:
  WIRED(Text, userNameSerchText);
};

// How many members a guild has; a full one is lit.
class GuildJoinMemberNumView : public Component {
 public:
  // MyPageGuildMemberNumView has a limit of its own with the same value, so a change here doesn't
  // reach it.
  static constexpr int guildMemberMaxNum = 20;

  // Starts with one member, and the real number has to be set after the view has been created.
  void Initialize() { SetGuildMemberListView(1); }
  void SetGuildMemberListView(int guildMemberNum);

 private:
  void OnCreate() override { Initialize(); }

  WIRED(Text, guildMemberValueText);
};

}  // namespace Varek::View::Guild

namespace Varek::View::MyPage {

// Shows the same kind of count as the view above, but forms its text itself and refuses negative
// numbers.
class MyPageGuildMemberNumView : public Component {
 public:
  // Stands after the slash in the text and isn't used as a bound: a number above 20 is shown as it
  // was given.
  static constexpr int guildMemberMaxNum = 20;

  // The first text is therefore "5/20", which stays until another number is set.
  void Initialize() { SetGuildMemberListView(5); }
  void SetGuildMemberListView(int guildMemberNum);

 private:
  void OnCreate() override { Initialize(); }

  WIRED(Text, guildMemberValueText);
};

}  // namespace Varek::View::MyPage
