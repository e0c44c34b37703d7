#pragma once
#include "engine/ui/control/InputField.h"
#include "game/view/bbs/BbsThreadRows.h"

namespace Varek::View::Bbs::SearchThread {

// Searches for what stands in its field.
class BbsSearchThreadButton : public BaseButton<IBbsSearchThreadEventHandler> {
 public:
  Ref<InputField> searchWord;

 private:
  void Execute(IBbsSearchThreadEventHandler& controller) override { controller.OnSearchThread(searchWord->GetText()); }
};

// The search for threads by their titles, with what it has found.
class BbsSearchThreadMainViewFacade : public Component {
 public:
  void Setup();  // with the word that the player has last searched for
  void SetSearchButtonActive(bool isActive) { searchOnButton->SetInteractable(isActive); }
  void SetPageText(int max, int current) { pagerParts->SetPage(max, current); }
  void Clear() { scroller->ShowThreads({}); }
  // Those from min up to max of the known threads whose titles begin with the word; what was updated last comes first.
  void Reload(const std::string& word, int min, int max);
  const std::string& GetSearchThreadTitle() const { return threadTitleInputField->GetText(); }
  Ref<BbsThreadListItemView> GetListItemByThreadId(int id) const { return scroller->RowOf(id); }

  void OnTitleInputChanged();
  void OnTitleInputEnded();
  void OnTitleInputSelected() { threadTitleInputField->SelectAll(); }

 private:
  void OnCreate() override;

  WIRED(InputField, threadTitleInputField);
  WIRED(BbsSearchThreadButton, searchOnButton);
  WIRED(BbsThreadScroller, scroller);
  WIRED(BbsPagerParts, pagerParts);
};

}  // namespace Varek::View::Bbs::SearchThread

namespace Varek {
using View::Bbs::SearchThread::BbsSearchThreadMainViewFacade;
}
