/*
 * Declares the page of a player's profile and the panels it is built from. ProfileTopParts holds
 * two layouts, one for the own profile and one for those of others. Both derive from
 * ProfileSideParts, so the widgets they share can be reached through Side() without naming a
 * layout. Edits of the name and the comment go straight to the own layout, and their getters read
 * the text back from the labels rather than from the model.
 */
#pragma once
#include "game/model/profile/ProfileModel.h"
#include "game/model/user/UserTitleModel.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/language/FlagView.h"
#include "game/view/common/language/SelectFlagPopup.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/profile/ProfileStatusParts.h"
#include "game/view/web_view/WebViewButtons.h"

namespace Varek::View::Profile {

// Won and lost guild battles.
class GvgHistoryParts : public Component {
 public:
  void SetGvgHistoryView(int wins, int losses);

 private:
  WIRED(Text, gvgHistoryValueText);
};

// The title that a player wears.
class UserTitleSelect : public Component {
 public:
  static std::string userTitleNoSelectStr();
  void SetUI(const Model::User::UserTitleMstModel& title, bool isSelf, bool hasTitle);

 private:
  class Worn : public Component {
   public:
    WIRED(ObjectPartView, objectPartView);
    WIRED(Text, userTitleNameValueText);
    WIRED(Text, userTitleNameDescriptionText);
  };

  WIRED(Worn, userTitleSelectParts);
  WIRED(Text, userTitleNoSelectText);
  // Wired as optional, unlike its neighbours, so code that uses it has to allow for its absence.
  WIRED_OPTIONAL(UserTitleSelectButton, userSettingButton);
};

// What the own profile and those of others have in common.
class ProfileSideParts : public Component {
 public:
  // Const although it fills the labels: the wired components change, not the members that refer to
  // them.
  void SetData(const ProfileModel& profile, bool isSelf) const;

  WIRED(ProfileStatusParts, status);
  WIRED(Text, userNameValueText);
  WIRED(Text, commentValueText);
  WIRED(Text, copyIdValueText);
  WIRED(Button, playerIdCopyButton);
  WIRED(UserTitleSelect, userTitleSelect);
  WIRED(Common::FlagView, flagImage);
  WIRED(ProfileGuildButton, guildButton);
};

// These widgets exist only in the own layout. Side() returns the base type, so they have to be
// reached through selfParts.
class ProfileSelfParts : public ProfileSideParts {
 public:
  WIRED(Button, userNameButton);
  WIRED(Button, userCommentButton);
  WIRED(Common::SelectFlagButton, selectFlagButton);
  WIRED(GvgHistoryParts, gvgHistoryParts);
  WIRED(ShowWebViewPopupButton, profileMakerButton);
};

// The counterpart for another player's profile, reached through othersParts for the same reason.
class ProfileOthersParts : public ProfileSideParts {
 public:
  WIRED(ProfileGuildInvitationButton, guildInvitationButton);
  WIRED(Button, followButton);
  WIRED(ProfileUnFollowButton, unFollowButton);
  WIRED(Button, blockButton);
  WIRED(ProfileUnBlockButton, unBlockButton);
  WIRED(ProfileChatButton, chatButton);
};

// The page of a profile. Of its two layouts it shows the one that fits.
class ProfileTopParts : public Component {
 public:
  void SetData(Ptr<ProfileModel> profile);
  void SetUI();
  void InitScrollSnapSelector() { Side().status->InitScrollSnapSelector(); }
  // The sound of the button comes with the figure, however that was chosen.
  void SetWeaponData();
  void SetNightmareData();

  void SwitchFollowButton(bool isFollow);  // true: the player may follow
  void SwitchBlockButton(bool isBlock);
  void SwitchOnChatButton(RelationShipStatusEnum relation);

  void SetUserFlagImage(int code, const SpritePtr& flag);
  int CountryCode() const { return countryCode; }
  // Writes to selfParts directly and not through Side(), so the layout for others stays as it is.
  void UpdateUserName(const std::string& name) { selfParts->userNameValueText->SetText(name); }
  // Taken from the label and not from profileModel, so it follows UpdateUserName without the model
  // being touched.
  const std::string& GetUserName() const { return selfParts->userNameValueText->GetText(); }
  void UpdateUserComment(const std::string& comment) { selfParts->commentValueText->SetText(comment); }
  const std::string& GetUserComment() const { return selfParts->commentValueText->GetText(); }
  // Goes through Side(), unlike the name and the comment, because an id can be asked for in either
  // layout.
  const std::string& PlayerIdString() const { return Side().copyIdValueText->GetText(); }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(ProfileSelfParts, selfParts);
  WIRED(ProfileOthersParts, othersParts);

 private:
  const ProfileSideParts& Side() const;
  void SwitchViewParts();
  void ShowSelf();
  void ShowOther();

  Ptr<ProfileModel> profileModel;
  // Until it is assigned, the page counts as the player's own.
  bool isSelfProfile = true;
  int countryCode{};
  Common::PictureLoad flagLoad;
};

}  // namespace Varek::View::Profile

namespace Varek {
using View::Profile::ProfileTopParts;
}
