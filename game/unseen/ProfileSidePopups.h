// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/job/JobRecords.h"
#include "game/data/relation_ship/RelationShipRecords.h"
#include "game/data/user/UserProfileRecords.h"
#include "game/model/card/CardModel.h"
#include "game/model/user/UserModel.h"
#include "game/unseen/ProfileSideButtons.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/text/InputFieldValidator.h"

// Popups about a profile for a screen that answers their buttons. The profile itself has those of ProfileEditPopups.h.
namespace Varek::View::Profile {

using NameChanges = std::vector<Data::User::UserNameChangeLogRecord>;

// Popups that show or edit parts of a profile, most of them paired with a plain struct holding the
// values they open with. SetData is the way in: it gets a BaseInitialData, which must hold the
// struct that belongs to the popup, and returns a bool. The sorting popup has no struct of its
// own; it works through two choice rows and puts them back to their start when it is enabled.
struct ProfileEditPopupViewData {
  NameChanges userNameChangeLogModelList;
};
class ProfileEditPopupView : public PopupView {
 public:
  // Tells only whether the data is of the expected type: As gives a null pointer for another type,
  // which becomes false. The list itself is not read here, so its content has no effect on this
  // popup.
  bool SetData(const BaseInitialData& data) override { return data.As<ProfileEditPopupViewData>(); }

 private:
  WIRED(ProfileEditMenuNameChangeButton, nameChangeButton);
  // An Image in spite of its name, so unlike its neighbours it brings no click handling of a
  // button class.
  WIRED(Image, ProfileEditMenuNameChangeLotButton);
  WIRED(ProfileEditMenuNameChangeLogButton, nameChangeLogButton);
  WIRED(ProfileEditMenuCommentButton, commentButton);
  WIRED(ProfileEditMenuLeaderCardButton, leaderCardButton);
};

struct ProfileEditUserNamePopupViewData {
  // Begins with a capital, unlike userDataModel in the other structs, so code that fills these by
  // member name has to keep the difference.
  Ptr<UserModel> UserDataModel;
};
class ProfileEditUserNamePopupView : public PopupView {
 public:
  // Public and static, so code outside the popup can use the same number without having an
  // instance.
  static constexpr int USER_NAME_LENGTH = 8;
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(NameInputField, profileNameChangeInputField);
  WIRED(Text, profileNameChangeText);
  WIRED(ProfileEditUserNameButton, profileEditUserNameButton);
};

struct ProfileCommentPopupViewData {
  Ptr<UserModel> userDataModel;
};
class ProfileEditCommentPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(PublicInputField, profileCommentInputField);
  WIRED(Text, profileCommentText);
  WIRED(ProfileEditCommentButton, profileEditCommentButton);
};

// One change of a name.
class NameChangeLogParts : public Component {
 public:
  // Takes a single record, so a log of several changes needs one of these parts for each change.
  void Initialize(const Data::User::UserNameChangeLogRecord& change);

 private:
  WIRED(Image, nameChangeLogImage);
  WIRED(Text, nameChangeLogText);
  WIRED(Text, nameChangeLogDateTimeText);
  WIRED(Image, nameChangeLogLineImage);
};

struct ProfileNameChangeLogPopupViewData {
  NameChanges userNameChangeLogModelList;
};
class ProfileNameChangeLogPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED_LIST(NameChangeLogParts, nameChangeLogPartsList, 5);
  WIRED(Text, profileNameChangeLogPopupText);  // there are none
};

struct ProfileContactPopupViewData {
  // Optional, so that having no relationship record can be told apart from a record with default
  // values.
  std::optional<RelationShipDataRecord> relationshipDataModel;
  NameChanges userNameChangeLogModelList;
};
class ProfileContactPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  // A friend and a follower can be followed here, unlike on the profile.
  void SetRelationshipButton(const std::string& relationship);

 private:
  WIRED(ProfileFriendFollowButton, followButton);
  WIRED(ProfileFriendDeleteButton, deleteButton);
  WIRED(ProfileFriendBlockButton, blockButton);
  WIRED(ProfileFriendUnblockButton, unblockButton);
  WIRED(ProfileGuildInviteButton, guildInviteButton);
  WIRED(ProfileContactMessageButton, messageButton);
  WIRED(ProfileEditMenuNameChangeLogButton, nameChangeLogButton);
  // An Image and not a button class, so it cannot be treated like the members above it.
  WIRED(Image, nameChangeLogOffButton);
};

// The deck and the bonus are held by value, so this data carries its own copies of them, while the
// user is only pointed to.
struct ProfileGvgStatusPopupViewData {
  Ptr<UserModel> userDataModel;
  Data::Deck::DeckDataRecord deckDataModel;
  Data::Job::JobBonusRecord jobBonusModel;
};
class ProfileGvgStatusPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, gvgTotalStatusText);
  WIRED(Text, gvgAttackStatusText);
  WIRED(Text, gvgDefenceStatusText);
};

struct ProfileAppealCardConfirmPopupData {
  Ptr<Model::Card::CardModel> cardModel;
};
class ProfileAppealCardConfirmPopup : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  // The sprite comes in apart from SetData, because the popup's struct carries just the card
  // model. It goes to the image without a check.
  void SetCardImage(const SpritePtr& sprite) { cardImage->SetSprite(sprite); }

 private:
  WIRED(Image, cardImage);
  WIRED(Text, cardNameText);
  WIRED(ProfileAppealCardConfirmButton, confirmButton);
  // A member and not a local, so it outlives the call of SetData, whose argument is only a
  // reference.
  CardMstModel cardMstModel;
};

// The order in which cards to show off are listed.
class ProfileAppealSortingPopupParts : public PopupView {
 public:
  // The key goes to the row unchanged, and this method neither stores it nor tells a list to sort
  // again.
  void OnSetItemTypeButton(int key) { itemTypes->ShowOnly(key); }
  void OnSetOrderTypeButton(int order) { orderTypes->ShowOnly(order); }
  void OnSetAllResetButton();
  // No earlier choice is kept among the members, so cancelling has nothing to go back to and does
  // the same as resetting.
  void OnSetAllCancelButton() { OnSetAllResetButton(); }

 protected:
  void OnCreate() override;
  // Tied to enabling and not to creation, so that each showing begins from the state the reset
  // gives.
  void OnEnable() override { OnSetAllResetButton(); }

 private:
  WIRED(CardList::ChoiceRow, itemTypes);   // time, rarity, cost, attack, defence, level, magic attack and defence
  WIRED(CardList::ChoiceRow, orderTypes);  // up and down
};

}  // namespace Varek::View::Profile
