/*
 * Holds what a thread's screen knows between two touches, and the handlers that change it. The
 * handlers answer the view and the popups, and start a task where the server has to be asked. The
 * private routines do the waiting and then draw from the replies, the newest number and the
 * current page, which therefore have to change together.
 */
#pragma once
#include "game/controller/bbs/BbsGuildActions.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/bbs/BbsInitialData.h"
#include "game/net/bbs/BbsApi.h"
#include "game/view/bbs/BbsReplyListMainViewFacade.h"

namespace Varek::Controller::Bbs {

using namespace EventHandler::Bbs;

// A thread with its replies, twenty on a page. Here they are answered, deleted and reported, and each can be opened
// with all that answer it.
class BbsReplyListController : public BaseController,
                               public BbsGuildActions,
                               public IBbsPagingEventHandler,
                               public IBbsReplyListEventHandler,
                               public IBbsReportEventHandler {
 public:
  using InitialData = BbsReplyListInitialData;
  using Popup = IBbsReportEventHandler::Popup;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  using BaseController::OnTransitionSceneStart;
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) override;
  void OnPressAndroidBackKey() override;

  void OnPaging(PagingType type) override;
  void OnClickOrgPlayerName(int number) override;
  // Hands the number on to the view, while ordinary paging gives 0.
  void JumpToData(int targetPage, int number) { ShowPage(targetPage, DateDirection::Older, number); }
  void OnShowConversation(int id, int number) override;
  void OnResBackButton() override;

  void OnOpenReplyForm() override;
  void OnConversation(int id, int number) override;
  void OnNewReply() override;
  void OnOpenDeletePopup(int id) override;
  void OnDeleteReply(int id) override;

  void OnOpenReportThreadPopup(int id, const std::string& userName) override;
  void OnOpenReportReplyPopup(int id, const std::string& userName) override;
  void OnReportReply(int id, const std::string& reason, Popup popupView) override;
  void OnReportThread(int id, const std::string& reason, Popup popupView) override;

  void OnPlayerName(int id) override;
  void OnPressPlayerIcon(int id) override { TransitToProfileTop(id); }
  void TransitToProfileTop(int id);

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  void GetLastPage();
  void SetThreadTitleName(BbsThreadCategoryType shown);
  void ShowPage(int page, DateDirection direction, int number);
  Routine SetPage(int page, DateDirection direction, int number);
  // True if the stored replies cover the page, so that it can be drawn without a request.
  bool HasPage(int page) const;
  Routine UpdateCurrentPage();
  void UpdateOpenList();
  void OpenForm(int number);
  Routine Post();
  void Thank(const std::string& message, const Popup& popupView, Callback<> andThen);

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(BbsReplyListMainViewFacade, mainView);
  WIRED(BbsReplyPopupView, bbsReplyPopupView);
  WIRED(PostingCommentParts, postingCommentParts);

  // Category and tab aren't used for loading. They go back to the list, which opens where the
  // player left it.
  BbsThreadCategoryType category{};
  BbsTabViewType focusTab{};
  // Decides whether the way to the list goes back to the search.
  SceneType previousSceneName{};
  int bbsThreadDataId{};
  int userId{};  // whose name or picture was touched last

  std::vector<BbsReplyModel> bbsReplyModels;  // the newest first
  // 0 while there are no replies.
  int lastNumber{};                           // of the newest
  // lastPage is -1 until the first answer and at least 1 afterwards. pageLeft is read once, when
  // the screen opens.
  int currentPage = 1, lastPage = -1, pageLeft = 1;
  // Says which of the two lists a refresh and the back key are meant for.
  bool bbsReplyPopupViewOpen = false;
  // A new page stops the one in turning, whereas a running posting turns a new one away.
  TaskHandle turning, posting;
};

}  // namespace Varek::Controller::Bbs
