#pragma once
#include "game/model/relation_ship/RelationShipModel.h"
#include "game/view/chat/ChatRoomListViews.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/common/text/InputFieldValidator.h"

// How a group is made and led. These popups lie over the chat, which can't be seen meanwhile.
namespace Varek::View::Chat {

using Model::RelationShip::RelationShipModel;

// Closing leads back to the chat, also by the back key.
class GroupChatSubPopupView : public PopupView {
 public:
  void HideSubPopup();

 protected:
  void OnCreate() override;

 private:
  WIRED(Button, closeButton);
};

// One that covers the chat has a way out of both, too.
class GroupPeoplePopupView : public GroupChatSubPopupView {
 public:
  void CloseWholePopup();

 protected:
  void OnCreate() override;

 private:
  WIRED(Button, closeWholeButton);
};

// A list of people on pages of twenty.
class GroupChatPages : public Component {
 public:
  static constexpr int pageUnit = 20;
  Event<> onTurn;

  void SetCount(int count);  // of people
  void SetPrevPage() { Turn(nowPage - 1); }
  void SetNextPage() { Turn(nowPage + 1); }
  void SetPagerValueText(int currentPageValue, int totalPageValue);
  int First() const { return nowPage * pageUnit; }

 private:
  void OnCreate() override;
  void Turn(int page);

  WIRED(Button, prevButton);
  WIRED(Text, pagerValueText);
  WIRED(Button, nextButton);
  int nowPage{}, lastPage{};
};

class GroupMemberPartsView : public Component {
 public:
  int GetUserId() const { return userId; }

 protected:
  void ShowMember(int id, const std::string& name, int level, DateTime lastLogin, int characterMstId,
                  int characterLevel);

 private:
  WIRED(ChatCharacterParts, characterParts);
  WIRED(Text, userNameText);
  WIRED(Text, userLevelValueText);
  WIRED(Text, lastLoginValueText);
  int userId{};
};

// --- Whom to invite

struct GroupChatSettingData {
  static constexpr const char* PopupName = "GroupChatSettingPopup";
  std::vector<RelationShipModel> groupRelationShipModelItr;  // friends who aren't in the room
  std::string roomName;                                      // empty for a group that is only being made
  int memberNum{};                                           // beside the player
  int maxChatJoinRoomNum{}, maxChatRoomJoinUserNum{};
};

class GroupChatSettingPopupView;

class MemberAddListPartsView : public GroupMemberPartsView {
 public:
  void Init(const RelationShipModel& friendModel, Ref<GroupChatSettingPopupView> popup);
  void SelectMember();
  void DeselectMember();
  void SetSelected(bool isSelected) { addDoneButton->GetObject().SetActive(isSelected); }
  void EnableAddMember(bool isEnabled) { addButton->SetInteractable(isEnabled); }

 private:
  void OnCreate() override;

  WIRED(Button, addButton);
  WIRED(Button, addDoneButton);
  Ref<GroupChatSettingPopupView> groupChatSetting;
};

class GroupChatSettingPopupView : public GroupPeoplePopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void Search();  // on this page, by the beginning of the names
  void SendGroupChatSetting();
  void SetSelectedTabPage(int pageNum);  // of the chat, to which this returns

  bool SetUserId(int userId);  // false when the group would be too large
  void ResetUserId(int userId);
  bool IsChosen(int userId) const;
  bool ArriveMaxNum() const;  // nobody else can be chosen

 private:
  void OnCreate() override;
  void SetParts();
  void SetMemberCountText();
  int MostInvited() const { return std::max(data.maxChatRoomJoinUserNum - data.memberNum - 1, 0); }

  WIRED(Text, titleText);
  WIRED_LIST(Button, chatTabButtons, 3);
  WIRED(InputField, searchInputField);
  WIRED(Button, searchButton);
  WIRED(ListView, memberAddListParent);
  WIRED_TEMPLATE(MemberAddListPartsView, rowTemplate);
  WIRED(Text, noDataTextObj);
  WIRED(Text, settingMemberNumText);
  WIRED(GroupChatPages, pages);
  WIRED(Button, setButton);

  GroupChatSettingData data;
  std::vector<RelationShipModel> memberAddList;  // that are shown
  std::vector<int> userIdList;                   // in the order in which they were chosen
};

// --- Who is in

struct GroupMemberListData {
  static constexpr const char* PopupName = "GroupMemberListPopup";
  std::vector<ChatUserInfo> groupChatUserInfoItr;  // without the player
  bool isMaster{};
  std::string roomName;
  int maxChatRoomJoinUserNum{};
};

class GroupMemberListPopupView;

class MemberDeleteListPartsView : public GroupMemberPartsView {
 public:
  void Init(const ChatUserInfo& userInfo, Ref<GroupMemberListPopupView> popup, bool isMaster);
  void DeleteMember();

 private:
  void OnCreate() override;

  WIRED(Button, deleteMemberButtonObj);
  Ref<GroupMemberListPopupView> groupMemberSetting;
};

class GroupMemberListPopupView : public GroupPeoplePopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void DeleteMember(int userId);
  void ShowChatPopup(const std::string& pagePopupName);

 private:
  void OnCreate() override;
  void SetMemberCountText();

  WIRED(Text, groupNameText);
  WIRED(Button, groupNameButton);
  WIRED(Text, memberListNumText);
  WIRED(ListView, memberDeleteListParent);
  WIRED_TEMPLATE(MemberDeleteListPartsView, rowTemplate);
  WIRED(Text, noDataTextObj);

  GroupMemberListData data;
};

// --- What it is called

struct GroupNameInputData {
  static constexpr const char* PopupName = "GroupNameInputPopup";
  std::string roomName, description;
  std::vector<int> userIdList;  // whom to take into a new group
  Ref<Text> groupNameText;      // shows the name elsewhere
};

class GroupNameInputPopupView : public GroupChatSubPopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void SendNameInput();

 private:
  void OnCreate() override;
  void GroupNameOnEndEdit();

  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(PublicInputField, groupNameValueInput);
  WIRED(Button, okButton);

  GroupNameInputData data;
};

}  // namespace Varek::View::Chat
