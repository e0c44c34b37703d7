/*
 * Runs the popups of a group chat: whom to invite, who is in, and what the group is called.
 * SetData gives false for data of another kind; otherwise it keeps a copy and fills the popup from
 * it. What the player decides goes to the current screen, which gets the popup along with it.
 * While inviting, userIdList holds the choice across pages and searches, and the rows ask the
 * popup for their state instead of keeping it.
 */
#include "game/view/chat/GroupChatPopups.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/TextColorConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Chat {

using EventHandler::Chat::INormalChatEventHandler;

PREFAB("Prefab/Varek/CommonPopup/GroupChatSettingPopup", GroupChatSettingPopupView);
PREFAB("Prefab/Varek/CommonPopup/GroupMemberListPopup", GroupMemberListPopupView);
PREFAB("Prefab/Varek/CommonPopup/GroupNameInputPopup", GroupNameInputPopupView);

namespace {

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// The markup goes around the number alone, so the rest of the line keeps its own colour.
std::string InRedWhen(bool isFull, int number) {
  if (!isFull) return std::to_string(number);
  return Format(TextColorConfig::TextInlineColor, TextColorConfig::GetHtmlColor(TextColorConfig::TextColor::Red),
                number);
}

template <class F>
void Tell(F&& call) {
  CurrentScreen::Send<INormalChatEventHandler>(std::forward<F>(call));
}

}  // namespace

// --- What they have in common

void GroupChatSubPopupView::OnCreate() {
  closeButton->onClick.Add({this, &GroupChatSubPopupView::HideSubPopup});
  isAndroidBackEnable = true;
  // The back key of Android does the same as the close button.
  androidBackKeyAction = {this, &GroupChatSubPopupView::HideSubPopup};
}

void GroupChatSubPopupView::HideSubPopup() {
  Tell([this](auto& screen) { screen.OnHideSubPopup(this); });
}

void GroupPeoplePopupView::OnCreate() {
  // This override replaces the one of the base class; without the call, the close button and the
  // back key would have no handler. The popups derived from this one do the same.
  GroupChatSubPopupView::OnCreate();
  closeWholeButton->onClick.Add({this, &GroupPeoplePopupView::CloseWholePopup});
}

void GroupPeoplePopupView::CloseWholePopup() {
  Tell([this](auto& screen) { screen.OnCloseWholePopup(this); });
}

void GroupChatPages::OnCreate() {
  prevButton->onClick.Add({this, &GroupChatPages::SetPrevPage});
  nextButton->onClick.Add({this, &GroupChatPages::SetNextPage});
}

void GroupChatPages::SetCount(int count) {
  // Rounds up: if pageUnit were 10, 21 people would give 30 / 10 = 3 pages. At least one page is
  // kept for an empty list, so that the range in Turn never ends before it begins.
  lastPage = std::max((count + pageUnit - 1) / pageUnit, 1);
  GetObject().SetActive(lastPage > 1);
  // Pages count from 0 inside and from 1 for the player.
  SetPagerValueText(nowPage + 1, lastPage);
}

void GroupChatPages::SetPagerValueText(int currentPageValue, int totalPageValue) {
  pagerValueText->SetText(std::to_string(currentPageValue) + "/" + std::to_string(totalPageValue));
}

void GroupChatPages::Turn(int page) {
  // Turning beyond either end stays on that page, but onTurn runs all the same.
  nowPage = std::clamp(page, 0, lastPage - 1);
  SetPagerValueText(nowPage + 1, lastPage);
  onTurn();
}

void GroupMemberPartsView::ShowMember(int id, const std::string& name, int level, DateTime lastLogin,
                                      int characterMstId, int characterLevel) {
  userId = id;
  userNameText->SetText(WithoutEffect(name));
  userLevelValueText->SetText(std::to_string(level));
  // TimeSince compares with the clock of this device, so a time from the server has to be
  // converted before it is passed in.
  lastLoginValueText->SetText(TimeSince(lastLogin));
  characterParts->InitializeForList(
      Model::Character::CharacterModelFactory::CreateByData(id, characterMstId, characterLevel), id);
}

// --- Whom to invite

void MemberAddListPartsView::OnCreate() {
  addButton->onClick.Add({this, &MemberAddListPartsView::SelectMember});
  addDoneButton->onClick.Add({this, &MemberAddListPartsView::DeselectMember});
}

void MemberAddListPartsView::Init(const RelationShipModel& friendModel, Ref<GroupChatSettingPopupView> popup) {
  // Must come first, as the lines below ask the popup whether this friend is chosen and whether
  // there is room for more.
  groupChatSetting = std::move(popup);
  ShowMember(friendModel.userId, friendModel.name, friendModel.level, friendModel.LastAccessTime(),
             friendModel.characterMstId, friendModel.characterLevel);
  SetSelected(groupChatSetting->IsChosen(friendModel.userId));
  EnableAddMember(!groupChatSetting->ArriveMaxNum());
}

// The popup then fills its rows anew, and this one may be another friend's.
void MemberAddListPartsView::SelectMember() { groupChatSetting->SetUserId(GetUserId()); }
void MemberAddListPartsView::DeselectMember() { groupChatSetting->ResetUserId(GetUserId()); }

void GroupChatSettingPopupView::OnCreate() {
  GroupPeoplePopupView::OnCreate();
  for (int page = 0; page < std::ssize(chatTabButtons); page++)
    chatTabButtons[page]->onClick.Add([this, page] { SetSelectedTabPage(page); });
  searchButton->onClick.Add({this, &GroupChatSettingPopupView::Search});
  searchInputField->onEndEdit.Add([this](const auto&) { Search(); });
  setButton->onClick.Add({this, &GroupChatSettingPopupView::SendGroupChatSetting});
  // The search is emptied before SetParts reads it, so that the new page appears whole and not
  // filtered by the old words.
  pages->onTurn.Add([this] {
    searchInputField->SetText("");
    SetParts();
  });
}

bool GroupChatSettingPopupView::SetData(const BaseInitialData& initialData) {
  const auto* given = initialData.As<GroupChatSettingData>();
  if (!given) return false;
  data = *given;
  // An empty name means that the group is yet to be made. This decides the title and the words on
  // the button, and in SetMemberCountText whether it can be sent with nobody chosen.
  const bool isNew = data.roomName.empty();
  titleText->SetText(isNew ? Words("グループを作成") : WithoutEffect(data.roomName));
  setButton->GetComponentInChildren<Text>(true)->SetText(
      LocalizationManager::LocalizeScript(isNew ? "作成する" : "追加する"));
  noDataTextObj->GetObject().SetActive(data.groupRelationShipModelItr.empty());
  pages->SetCount(static_cast<int>(data.groupRelationShipModelItr.size()));
  SetMemberCountText();
  SetParts();
  return true;
}

// Lists the friends of the present page whose names begin with the search text. Other pages aren't
// searched, capital letters count, and an empty text lets everyone through.
void GroupChatSettingPopupView::SetParts() {
  const auto& all = data.groupRelationShipModelItr;
  // The last page may be shorter: with a pageUnit of 10 and 23 friends, the third goes from 20 to
  // 23.
  const int first = pages->First(), last = std::min<int>(first + GroupChatPages::pageUnit, std::ssize(all));
  const std::string beginning = searchInputField->GetText();
  memberAddList.clear();
  // Names are compared as the rows show them, without effects, so that the player finds what they
  // can read.
  std::copy_if(all.begin() + first, all.begin() + last, std::back_inserter(memberAddList),
               [&](const RelationShipModel& each) { return WithoutEffect(each.name).starts_with(beginning); });
  // The rows are filled by index from memberAddList, also after this call, so the list has to be a
  // member and not a local.
  memberAddListParent->Show<MemberAddListPartsView>(rowTemplate, std::ssize(memberAddList),
                                                    [this](auto& row, int i) { row.Init(memberAddList[i], this); });
}

void GroupChatSettingPopupView::Search() { SetParts(); }

bool GroupChatSettingPopupView::IsChosen(int userId) const { return std::ranges::count(userIdList, userId) > 0; }

bool GroupChatSettingPopupView::ArriveMaxNum() const {
  // One place is counted besides the chosen and memberNum. With a limit of 32 and a memberNum of
  // 20, it is reached at 11 chosen: 11 + 20 + 1 = 32.
  return std::ssize(userIdList) + data.memberNum + 1 >= data.maxChatJoinRoomNum;
}

bool GroupChatSettingPopupView::SetUserId(int userId) {
  // Tested before anything is added. When the list is full, the player gets a message, the choice
  // stays as it was and the answer is false.
  if (std::ssize(userIdList) >= MostInvited()) {
    CurrentScreen::ShowPopup(
        ScreenNames::CommonOKPopupName,
        GeneralPopupData{.description = Format(Words("グループに、これ以上メンバーを招待できません。{0}"
                                                     "一つのグループに参加できるメンバーは32人までです。"),
                                               "\n"),
                         .isAndroidBackEnable = true});
    return false;
  }
  // Each id is in the list once at most, so the count is right and one ResetUserId is enough to
  // take it out.
  if (!IsChosen(userId)) userIdList.push_back(userId);
  SetMemberCountText();
  return true;
}

void GroupChatSettingPopupView::ResetUserId(int userId) {
  // An id that isn't in the list changes nothing.
  std::erase(userIdList, userId);
  SetMemberCountText();
}

void GroupChatSettingPopupView::SetMemberCountText() {
  // The first number is what is left and not what is chosen: with 11 possible and 4 chosen the
  // text is 7/11, and at 0 the number turns red.
  const int most = MostInvited(), left = most - static_cast<int>(userIdList.size());
  settingMemberNumText->SetText(InRedWhen(left <= 0, left) + "/" + std::to_string(most));
  // A new group may be made without inviting anyone; for one that exists, there must be somebody
  // to add.
  setButton->SetInteractable(data.roomName.empty() || !userIdList.empty());
  // One choice can affect the other rows too, as it may use up the last place, so all visible ones
  // are filled again.
  memberAddListParent->Refresh();
}

void GroupChatSettingPopupView::SendGroupChatSetting() {
  Tell([this](auto& screen) { screen.OnSendGroupChatSetting(this, userIdList); });
}

void GroupChatSettingPopupView::SetSelectedTabPage(int pageNum) {
  Tell([pageNum](auto& screen) { screen.SetSelectedTabPageFromGroupChatSetting(pageNum); });
  HideSubPopup();
}

// --- Who is in

void MemberDeleteListPartsView::OnCreate() {
  deleteMemberButtonObj->onClick.Add({this, &MemberDeleteListPartsView::DeleteMember});
}

void MemberDeleteListPartsView::Init(const ChatUserInfo& userInfo, Ref<GroupMemberListPopupView> popup, bool isMaster) {
  groupMemberSetting = std::move(popup);
  ShowMember(userInfo.userId, userInfo.name, userInfo.level, ServerTime::GetConvertTimeFromJst(userInfo.lastAccessTime),
             userInfo.gvgCharacterMstId, 0);
  // Set both ways at each fill, since only the master may remove members.
  deleteMemberButtonObj->GetObject().SetActive(isMaster);
}

void MemberDeleteListPartsView::DeleteMember() { groupMemberSetting->DeleteMember(GetUserId()); }

void GroupMemberListPopupView::OnCreate() {
  GroupPeoplePopupView::OnCreate();
  groupNameButton->onClick.Add([this] { ShowChatPopup(GroupNameInputData::PopupName); });
}

bool GroupMemberListPopupView::SetData(const BaseInitialData& initialData) {
  const auto* given = initialData.As<GroupMemberListData>();
  if (!given) return false;
  // Kept as a copy, because the rows read it by index whenever they are filled, and not only
  // during this call.
  data = *given;
  groupNameText->SetText(WithoutEffect(data.roomName));
  groupNameButton->SetInteractable(data.isMaster);
  groupNameButton->GetObject().SetActive(data.isMaster);
  noDataTextObj->GetObject().SetActive(data.groupChatUserInfoItr.empty());
  SetMemberCountText();
  memberDeleteListParent->Show<MemberDeleteListPartsView>(
      rowTemplate, std::ssize(data.groupChatUserInfoItr),
      [this](auto& row, int i) { row.Init(data.groupChatUserInfoItr[i], this, data.isMaster); });
  return true;
}

void GroupMemberListPopupView::SetMemberCountText() {
  // One more than the list holds is counted: 31 entries read as 32, and are red if the limit is
  // 32.
  const int members = static_cast<int>(data.groupChatUserInfoItr.size()) + 1;
  memberListNumText->SetText(Words("メンバー:") + InRedWhen(members >= data.maxChatRoomJoinUserNum, members) + "/" +
                             std::to_string(data.maxChatRoomJoinUserNum));
}

// Only asks the screen. The list and the count here stay as they are until SetData brings new
// ones.
void GroupMemberListPopupView::DeleteMember(int userId) {
  Log::Debug("DeleteMember");
  Tell([&](auto& screen) { screen.OnDeleteMember(this, userId); });
}

void GroupMemberListPopupView::ShowChatPopup(const std::string& pagePopupName) {
  // The Text goes along besides its words; GroupNameInputData has a field for one, which
  // SendNameInput hands on with the new name.
  Tell([&](auto& screen) { screen.OnShowChatPopup(pagePopupName, groupNameText->GetText(), groupNameText); });
}

// --- What it is called

void GroupNameInputPopupView::OnCreate() {
  GroupChatSubPopupView::OnCreate();
  // Trims when editing ends and writes the result back, so that the player sees the name that will
  // be sent.
  groupNameValueInput->onEndEdit.Add([this](const auto&) { GroupNameOnEndEdit(); });
  okButton->onClick.Add({this, &GroupNameInputPopupView::SendNameInput});
}

bool GroupNameInputPopupView::SetData(const BaseInitialData& initialData) {
  const auto* given = initialData.As<GroupNameInputData>();
  if (!given) return false;
  data = *given;
  groupNameValueInput->SetText(data.roomName);
  descriptionText->SetText(data.description);
  return true;
}

void GroupNameInputPopupView::GroupNameOnEndEdit() {
  groupNameValueInput->SetText(Trim(groupNameValueInput->GetText()));
}

void GroupNameInputPopupView::SendNameInput() {
  // Takes the field as it stands; the trimming belongs to GroupNameOnEndEdit.
  const std::string name = groupNameValueInput->GetText();
  // The ids and the Text that came with the data go back unchanged, so the screen gets them
  // together with the name.
  Tell([&](auto& screen) { screen.OnSendNameInput(this, name, data.userIdList, data.groupNameText); });
}

}  // namespace Varek::View::Chat
