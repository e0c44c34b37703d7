/*
 * Looks for threads by a word and turns the pages of what was found. The trimmed word is stored
 * and sent to the server; after the answer, the pages are counted and filled from the threads on
 * the device, so turning them needs no further request. On opening, a word that the view already
 * holds is searched again.
 */
#include "engine/data/Text.h"
#include "game/config/bbs/BbsConfig.h"
#include "game/controller/bbs/BbsThreadScreen.h"
#include "game/data/bbs/BbsPageValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/bbs/BbsApi.h"
#include "game/view/bbs/BbsSearchThreadMainViewFacade.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Bbs {

// Finds threads by their titles. Who comes back from a thread sees the same search again.
class BbsSearchThreadController : public BbsThreadScreen, public IBbsSearchThreadEventHandler {
 public:
  using InitialData = BbsSearchThreadInitialData;

  void Initialize(const BaseInitialData& data) override;
  using BaseController::OnTransitionSceneStart;
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) override;

  void OnSearchThread(const std::string& title) override;
  // Only remembers the thread. The move to its replies reads it in OnTransitionSceneStart.
  void OnShowReply(int id, int) override { bbsThreadDataId = id; }
  void OnPaging(PagingType type) override;

 protected:
  void OnStart() override;
  Ref<BbsThreadListItemView> RowOf(int threadId) const override { return mainView->GetListItemByThreadId(threadId); }

 private:
  Routine Search();

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BbsSearchThreadMainViewFacade, mainView);
  WIRED(Text, bbsSearchDescriptionText);  // that nothing was found

  // Already trimmed; paging counts and filters with the same word that was sent.
  std::string searchWord;
  TaskHandle searching;
};
SCENE("BbsSearchThread", BbsSearchThreadController);

void BbsSearchThreadController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return;
  category = initial->category;
  focusTab = initial->focusTab;
}

void BbsSearchThreadController::OnStart() {
  IEventMask::Instance()->Show(MaskType::Transition);
  mainView->Setup();
  StartTransitionInAnimation();
  // Read after Setup, which prepares the view. An empty word means a fresh search.
  const std::string& last = mainView->GetSearchThreadTitle();
  if (!last.empty()) OnSearchThread(last);
}

void BbsSearchThreadController::OnSearchThread(const std::string& title) {
  searchWord = Trim(title);
  // A title of nothing but spaces ends here, without a request.
  if (searchWord.empty())
    return OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = Config::BbsConfig::NoSearchWord()});
  // Stored before the request, so that the word is kept even if the search fails.
  BbsSearchWordValue stored;
  stored.searchWordValue = searchWord;
  StoredValueBase::SetValue(stored);
  // The answer to an earlier word must not replace the result of this one.
  searching.Stop();
  searching = StartTask(Search());
}

Routine BbsSearchThreadController::Search() {
  const auto found = co_await BbsApi::SearchThread({searchWord}, {}, ShowErrors());
  // Also shown when the request fails, not only when the answer is empty.
  bbsSearchDescriptionText->GetObject().SetActive(!found || found->bbsThreadDataList.empty());
  if (found) co_return OnPaging(PagingType::FirstPage);
  // Removes the hits of the search before, which don't belong to this word.
  mainView->Clear();
  mainView->SetPageText(1, 1);
}

void BbsSearchThreadController::OnPaging(PagingType type) {
  // Has to come first, as the page numbers shown below are those it leaves behind.
  const auto [min, max] = Turn(type, BbsThreadRepository::CountByTitle(searchWord));
  mainView->SetPageText(lastPage, page);
  mainView->Reload(searchWord, min, max);
}

void BbsSearchThreadController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode,
                                                       Callback<> callback) {
  // Names the search as the previous scene, by which the replies later find back here.
  if (sceneName == NameOf(SceneType::BbsReplyList))
    return OnTransitionSceneStart(
        sceneName, BbsReplyListInitialData{category, focusTab, bbsThreadDataId, SceneType::BbsSearchThread}, callback);
  if (sceneName == NameOf(SceneType::BbsThreadList))
    return OnTransitionSceneStart(sceneName, BbsThreadListInitialData{category, focusTab}, callback);
  BbsThreadScreen::OnTransitionSceneStart(sceneName, mode, callback);
}

}  // namespace Varek::Controller::Bbs
