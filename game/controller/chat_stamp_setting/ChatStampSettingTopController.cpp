/*
 * Lets the player fill a fixed row of places with stamps from a list that can be filtered and
 * sorted, and saves the row on the server. Loading comes first, because the places hold only ids,
 * which are looked up among the loaded stamps. The filter and the order live in the key-value
 * store: the popups' OK handlers write them there, and rebuilding the list reads them back. Clicks
 * change the places on this screen alone until the save button sends them all, and a failed save
 * restarts the scene.
 */
#include "game/controller/chat_stamp_setting/ChatStampSettingTopController.h"

#include <algorithm>

#include "common/data/Kvs.h"
#include "common/util/DateUtil.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::ChatStampSetting {

SCENE("ChatStampSetting", ChatStampSettingTopController);

using Config::ChatStampSetting::ChatStampOrderType;
using Config::ChatStampSetting::ChatStampSortingType;
using Data::ChatStampSetting::ChatStampRefineValue;
using Data::ChatStampSetting::ChatStampSortingValue;

Routine ChatStampSettingTopController::Load() {
  IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::PlayCommon();
  // Without an answer the stamps are those that were known before. The places may be gone: saving would then overwrite
  // the player's own.
  const auto answer = co_await ChatStampRepository::GetChatStampModelList(ShowErrors());
  // Only a real answer allows saving.
  saveButton->SetInteractable(answer.has_value());
  chatStampModelList = answer ? answer->list : ChatStampRepository::GetAll();
  // Needs chatStampModelList filled, since the icons are drawn from the stamps that Find returns.
  ReadSequence();
  ReCreate();
  // Gives the new list and icons one frame before the screen comes in.
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// --- The player's places

void ChatStampSettingTopController::ReadSequence() {
  // Row 0 goes to place 0, row 1 to place 1, and so on. Rows beyond the last place are ignored,
  // and places without a row keep their value, which is 0 after the start.
  const auto rows = SequenceChatStampDataRepository::GetAll();
  for (size_t i = 0; i < std::min(rows.size(), selectedCardDataIdList.size()); i++)
    selectedCardDataIdList[i] = rows[i]->chatStampMstId;
  UpdateStampIconView();
}

// The pointer leads into chatStampModelList and holds only until that list is replaced. An id that
// isn't in the list gives null.
const ChatStampModel* ChatStampSettingTopController::Find(int chatStampMstId) const {
  const auto found = std::ranges::find(chatStampModelList, chatStampMstId, &ChatStampModel::ChatStampMstId);
  return found == chatStampModelList.end() ? nullptr : &*found;
}

void ChatStampSettingTopController::UpdateStampIconView() {
  for (int i = 0; i < std::ssize(selectedCardDataIdList); i++) {
    const auto& icon = selectedStampIconList.at(i);
    // Where no stamp is found, the icon's picture is left as it is, so whoever empties a place
    // must reset its icon.
    if (const auto* stamp = Find(selectedCardDataIdList[i])) icon->InitializeView(*stamp);
    // The icon carries its place number, by which OnClickChatStampIcon knows which place to empty.
    icon->SetBaseStampIconNum(i);
  }
}

void ChatStampSettingTopController::OnClickChatStampIcon(int chatStampMstId, Ref<ChatStampPartsView> view) {
  if (!Find(chatStampMstId)) return;
  // A click on one of the places empties it. The others don't move up, so a gap can stay in the
  // middle.
  if (view->IsBaseIcon()) {
    selectedCardDataIdList.at(view->BaseStampIconNum()) = 0;
    return view->Reset();
  }
  // A click in the list fills the first empty place: with 5, 0, 7, 0 a click on stamp 9 gives 5,
  // 9, 7, 0. When no place is empty, nothing happens.
  const auto place = std::ranges::find(selectedCardDataIdList, 0);
  if (place == selectedCardDataIdList.end()) return;
  *place = chatStampMstId;
  UpdateStampIconView();
}

void ChatStampSettingTopController::OnClickStampSettingResetButton() {
  // Ids and icons are cleared together, as UpdateStampIconView wouldn't blank an icon. The server
  // keeps its row until the player saves.
  selectedCardDataIdList.fill(0);
  for (const auto& icon : selectedStampIconList) icon->Reset();
}

void ChatStampSettingTopController::OnClickGetStampDescriptionButton(const ChatStampModel& chatStampModel,
                                                                     const SpritePtr& stampSprite) {
  // Without a picture there are no details to open.
  if (stampSprite) StartTask(ChatStampPartsView::ShowDetail(chatStampModel));
}

// --- The list

void ChatStampSettingTopController::ReCreate() {
  // Both steps work on copies, so chatStampModelList stays whole and a wider filter can bring
  // stamps back.
  stampPartsListScrollView->InitializeSetData(SortChatStampList(RefineChatStampList()));
}

ChatStampSettingTopController::Stamps ChatStampSettingTopController::RefineChatStampList() {
  const auto stored = Kvs::Instance().GetDataSync<ChatStampRefineValue>();
  // No stored value and a stored empty list mean the same: show all stamps.
  const bool isRefined = stored && !stored->FilterTypeList.empty();
  chatStampSelectionPartsView->SetIsRefineButtonToggle(isRefined);
  if (!isRefined) return chatStampModelList;
  Stamps refined;
  // Collects type by type in the stored order: with types 2 and 1, all stamps of type 2 come
  // before those of type 1. This order remains if no sorting follows.
  for (const int filterType : stored->FilterTypeList)
    std::ranges::copy_if(chatStampModelList, std::back_inserter(refined),
                         [&](const ChatStampModel& stamp) { return stamp.FilterType() == filterType; });
  return refined;
}

ChatStampSettingTopController::Stamps ChatStampSettingTopController::SortChatStampList(Stamps stamps) {
  const auto stored = Kvs::Instance().GetDataSync<ChatStampSortingValue>();
  // A player who has never chosen an order gets the list as it came, and the label isn't touched.
  if (!stored) return stamps;
  chatStampSelectionPartsView->SetSortValueText(stored->ChatStampOrderType, stored->ChatStampSortingType);
  return SortStamps(std::move(stamps), stored->ChatStampOrderType, stored->ChatStampSortingType);
}

ChatStampSettingTopController::Stamps ChatStampSettingTopController::SortStamps(Stamps stamps, int orderType,
                                                                                int sortingType) {
  const bool isDescending = orderType == static_cast<int>(ChatStampOrderType::Descending);
  const auto sortBy = [&](auto key) {
    // First by id, then by key; as the second sort is stable, equal keys keep the id order. Ids 3,
    // 1, 2 with keys 10, 10, 20 become 1, 2, 3 and then 1, 3, 2, or 2, 1, 3 when descending.
    std::ranges::stable_sort(stamps, {}, &ChatStampModel::ChatStampMstId);
    std::ranges::stable_sort(stamps, [&](const ChatStampModel& a, const ChatStampModel& b) {
      // Descending swaps the operands rather than reversing the result, which would turn the ids
      // round among equals.
      return isDescending ? key(b) < key(a) : key(a) < key(b);
    });
  };
  if (sortingType == static_cast<int>(ChatStampSortingType::AvailableTime))
    sortBy([](const ChatStampModel& stamp) { return stamp.CreatedTime(); });
  if (sortingType == static_cast<int>(ChatStampSortingType::Character))
    sortBy([](const ChatStampModel& stamp) { return stamp.FilterType(); });
  return stamps;
}

void ChatStampSettingTopController::OnClickChatStampRefineButton() {
  const auto stored = Kvs::Instance().GetDataSync<ChatStampRefineValue>();
  // The popup gets all stamps, not the filtered ones, and an empty choice if nothing is stored.
  OnShowPopup(ChatStampSettingConfig::ChatStampRefinePopupName,
              View::ChatStampSetting::ChatStampRefinePopupView::InitialData{
                  chatStampModelList, stored ? stored->FilterTypeList : std::vector<int>()});
}

void ChatStampSettingTopController::OnClickChatStampSortingButton() {
  // Without a stored choice the popup opens with the defaults of ChatStampSortingValue.
  const auto stored = Kvs::Instance().GetDataSync<ChatStampSortingValue>().value_or(ChatStampSortingValue());
  OnShowPopup(ChatStampSettingConfig::ChatStampSortingPopupName,
              View::ChatStampSetting::ChatStampSortingPopupView::InitialData{stored.ChatStampOrderType,
                                                                             stored.ChatStampSortingType});
}

void ChatStampSettingTopController::OnClickChatStampRefineOkButton(const std::vector<int>& filterTypeList) {
  ChatStampRefineValue value;
  value.FilterTypeList = filterTypeList;
  // Has to be stored before ReCreate, which takes the filter from the store and not from here.
  Kvs::Instance().SetData(value);
  ReCreate();
}

void ChatStampSettingTopController::OnClickChatStampSortingOkButton(int orderType, int sortingType) {
  ChatStampSortingValue value;
  value.ChatStampSortingType = sortingType;
  value.ChatStampOrderType = orderType;
  Kvs::Instance().SetData(value);
  ReCreate();
}

// --- Saving

// A stamp that is no longer held counts as expired.
bool ChatStampSettingTopController::IsExpired() const {
  // One expired stamp is enough to stop the saving. An id that Find doesn't know is passed over,
  // so empty places don't count.
  return std::ranges::any_of(selectedCardDataIdList, [this](int chatStampMstId) {
    const auto* stamp = Find(chatStampMstId);
    return stamp && (!stamp->chatStampDataListModel || DateUtil::IsPastDate(stamp->chatStampDataListModel.ValidTime()));
  });
}

void ChatStampSettingTopController::OnClickSaveStampListButton() {
  if (IsExpired()) return ShowStampSaveResultPopup(ChatStampSettingConfig::SaveStampListExpiredText(), false);
  StartTask(SaveStampListExec());
}

// After a failure the screen begins anew with what the server has, and keeps its place in the history.
void ChatStampSettingTopController::Restart() {
  DoNotAddQueueDataTransitionSceneStart(SceneType::ChatStampSetting, {});
}

Routine ChatStampSettingTopController::SaveStampListExec() {
  // Covers the screen until the routine ends, so the places can't be changed or saved again while
  // the request runs.
  const EventMaskCanvasScope mask(MaskType::Transition);
  // Sends all places in their order, with 0 for an empty one.
  const auto answer = co_await ChatStampSettingApi::SequenceChatStampData(
      {{selectedCardDataIdList.begin(), selectedCardDataIdList.end()}}, {},
      ShowErrors({this, &ChatStampSettingTopController::Restart}));
  // Without an answer the error handler above takes care of the restart; an answer that reports
  // failure gets its own popup below.
  if (!answer) co_return;
  if (answer->success)
    ShowStampSaveResultPopup(ChatStampSettingConfig::SaveStampListSuccessText(), false);
  else
    ShowStampSaveResultPopup(ChatStampSettingConfig::SaveStampListFailureText(), true);
}

void ChatStampSettingTopController::ShowStampSaveResultPopup(const std::string& text, bool isTransition) {
  // Before a restart the back key is off, so that the player leaves by OK, which carries the
  // restart.
  GeneralPopupView::InitData data{.description = text, .isAndroidBackEnable = !isTransition};
  if (isTransition) data.okAct = {this, &ChatStampSettingTopController::Restart};
  OnShowPopup(CommonOKPopupName, data);
}

}  // namespace Varek::Controller::ChatStampSetting
