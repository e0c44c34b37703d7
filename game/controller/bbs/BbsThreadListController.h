#pragma once
#include "game/controller/bbs/BbsGuildActions.h"
#include "game/controller/bbs/BbsThreadScreen.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"
#include "game/view/bbs/BbsThreadListMainViewFacade.h"

namespace Varek::Controller::Bbs {

// The bulletin board: the threads of a tab, page by page. From here threads are opened, searched and written. There are
// two of them: the guilds', on which they and players look for each other, and the older one about anything else.
class BbsThreadListController : public BbsThreadScreen,
                                public BbsGuildActions,
                                public IBbsThreadTabEventHandler,
                                public IBbsShowThreadSearchEventHandler,
                                public IBbsReportEventHandler,
                                public IBbsLanguageSelectEventHandler,
                                public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = BbsThreadListInitialData;
  using Popup = IBbsReportEventHandler::Popup;

  void Initialize(const BaseInitialData& data) override;
  using BaseController::OnTransitionSceneStart;
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) override;
  void OnTransitionSceneBackStart() override;

  void OnClickCategoryTab(BbsTabViewType selectedTab, bool insideScene) override;
  void OnClickFavoriteTab(bool insideScene) override;
  void OnShowReply(int id, int guildDataId) override;
  void OnPaging(PagingType type) override;
  void OnShowThreadSearch() override {}  // the move follows
  void OnClickLanguageSelectButton() override;
  void OnClickLanguageSelectOKButton(const std::map<LanguageUserCode, bool>& filterTypeList) override;
  void OnOpenReportThreadPopup(int id, const std::string& userName) override;
  void OnReportThread(int id, const std::string& reason, Popup popupView) override;
  void OnOpenReportReplyPopup(int id, const std::string& userName) override {}  // there are no replies here
  void OnReportReply(int id, const std::string& reason, Popup popupView) override {}
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

 protected:
  void OnStart() override { StartTask(Open()); }
  Ref<BbsThreadListItemView> RowOf(int threadId) const override { return mainView->GetListItemByThreadId(threadId); }

 private:
  Routine Open();
  Routine LoadOwnGuild();
  void LoadFirstTab(bool isBoardOfGuilds);
  void SetTab(BbsTabViewType tab);
  Routine LoadCategory();
  Routine LoadFavorites();
  void ShowFailure();
  void ShowStoredPage();
  std::vector<int> Languages() const;
  bool IsEnableLanguageRefine() const { return !Languages().empty(); }
  void SetTitleText();
  void SetOwnFlags();
  void SetRefineValue(Data::Bbs::BbsLanguageSelectValue value);

  void OpenNewThread(const Callback<>& callback);
  std::string ReasonNotToPost() const;
  void Write(const Callback<>& callback);

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BbsThreadListMainViewFacade, mainView);
  WIRED(Text, titleText);
  WIRED(BbsThreadListRefineButton, refineButton);
  WIRED(BbsLanguageRefineParts, refineParts);
  WIRED(BbsShowThreadSearchButton, searchButton);
  WIRED(TransitionSceneButton, bbsNewThreadButton);

  TaskHandle loading;
  bool isFinishGetData = false;  // also after a failure
  bool isReturning = false;
  float offset = 0;  // that the reader comes back to
  Data::Bbs::BbsLanguageSelectValue refineValue;
  bool isExistOwnThread = false, isExistOwnGuildThread = false;
  int replyGuildDataId{};
  Ptr<GuildModel> ownGuildModel;  // none on the older board
};

}  // namespace Varek::Controller::Bbs
