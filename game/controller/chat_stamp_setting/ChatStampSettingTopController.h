/*
 * Declares the scene where stamps are put on places, as the receiver of the clicks from its list,
 * icons and popups. Two members side by side hold the state: the full list of stamps, and the ids
 * on the places. What is seen is drawn from these two, and saving sends the ids.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/view/chat_stamp_setting/ChatStampPartsListScrollView.h"
#include "game/view/chat_stamp_setting/ChatStampPopups.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::ChatStampSetting {

using View::ChatStampSetting::ChatStampPartsListScrollView;
using View::ChatStampSetting::ChatStampSelectionPartsView;

// "ChatStampSetting": the player puts stamps on ten places, and every chat then offers these first.
class ChatStampSettingTopController : public BaseController,
                                      public View::ChatStampSetting::IChatStampSettingTopClickEventHandler {
 public:
  using Stamps = std::vector<ChatStampModel>;

  // Load starts the transition itself once the list and the icons are built.
  bool IsAutoTransition() const override { return false; }

  void OnClickGetStampDescriptionButton(const ChatStampModel& chatStampModel, const SpritePtr& stampSprite) override;
  void OnClickChatStampSortingOkButton(int orderType, int sortingType) override;
  // Serves both the icons in the list and those on the places; the view tells which it is.
  void OnClickChatStampIcon(int chatStampMstId, Ref<ChatStampPartsView> view) override;
  void OnClickChatStampRefineOkButton(const std::vector<int>& filterTypeList) override;
  void OnClickStampSettingResetButton() override;
  void OnClickChatStampSortingButton() override;
  void OnClickChatStampRefineButton() override;
  void OnClickSaveStampListButton() override;

  // By the master's id within equals, in either direction. An unknown type leaves the order.
  static Stamps SortStamps(Stamps stamps, int orderType, int sortingType);

 private:
  void OnStart() override { StartTask(Load()); }
  Routine Load();
  void ReadSequence();
  // Builds the shown list anew from chatStampModelList with the stored filter and order. Call it
  // after any of the three changes.
  void ReCreate();
  Stamps RefineChatStampList();
  Stamps SortChatStampList(Stamps stamps);
  void UpdateStampIconView();
  // Null for an id that isn't in chatStampModelList; don't keep the pointer when that list is
  // replaced.
  const ChatStampModel* Find(int chatStampMstId) const;
  bool IsExpired() const;
  void Restart();
  Routine SaveStampListExec();
  // isTransition: OK restarts the scene.
  void ShowStampSaveResultPopup(const std::string& text, bool isTransition);

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  // As long as selectedCardDataIdList; the same index means the same place in both.
  WIRED_LIST(ChatStampPartsView, selectedStampIconList, ChatStampSettingConfig::StampListLimitedNum);
  WIRED(View::ChatStampSetting::ChatStampSettingResetButton, resetButton);
  WIRED(View::ChatStampSetting::ChatStampListSaveButton, saveButton);
  WIRED(ChatStampSelectionPartsView, chatStampSelectionPartsView);
  WIRED(ChatStampPartsListScrollView, stampPartsListScrollView);

  // All stamps, neither filtered nor sorted.
  Stamps chatStampModelList;
  std::array<int, ChatStampSettingConfig::StampListLimitedNum> selectedCardDataIdList{};  // of stamps; 0: empty
};

}  // namespace Varek::Controller::ChatStampSetting
