/*
 * Searches the locally known threads by title and shows one page of them. OnCreate ties the field
 * to the button and to the three input methods, Setup puts back the last searched word, and Reload
 * fills the list.
 */
#include "game/view/bbs/BbsSearchThreadMainViewFacade.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "game/data/bbs/BbsPageValue.h"

namespace Varek::View::Bbs::SearchThread {

void BbsSearchThreadMainViewFacade::OnCreate() {
  searchOnButton->searchWord = threadTitleInputField;
  threadTitleInputField->onStartEdit.Add({this, &BbsSearchThreadMainViewFacade::OnTitleInputSelected});
  threadTitleInputField->onValueChanged.Add([this](const auto&) { OnTitleInputChanged(); });
  threadTitleInputField->onEndEdit.Add([this](const auto&) { OnTitleInputEnded(); });
}

void BbsSearchThreadMainViewFacade::Setup() {
  threadTitleInputField->SetText(StoredValueBase::GetValue<BbsSearchWordValue>().searchWordValue);
  SetSearchButtonActive(false);  // the screen repeats that search by itself
  SetPageText(0, 0);
}

void BbsSearchThreadMainViewFacade::Reload(const std::string& word, int min, int max) {
  auto threads = BbsThreadRepository::FindByTitle(word);
  std::ranges::stable_sort(threads, std::greater(), &BbsThreadModel::UpdatedTime);
  // Both ends are clamped to the list: 20 to 40 of 25 threads gives the last five, and a max below
  // min gives an empty page.
  const auto at = [&](int place) { return threads.begin() + std::clamp<ptrdiff_t>(place, 0, std::ssize(threads)); };
  scroller->ShowThreads({at(min), at(std::max(min, max))});
}

// The field takes no line breaks.
void BbsSearchThreadMainViewFacade::OnTitleInputChanged() { SetSearchButtonActive(!GetSearchThreadTitle().empty()); }
void BbsSearchThreadMainViewFacade::OnTitleInputEnded() {
  const std::string word = Trim(GetSearchThreadTitle());
  // Spaces alone are trimmed to nothing. The button is switched on after SetText, as a change to
  // an empty field switches it off.
  const bool wasBlank = word.empty() && !GetSearchThreadTitle().empty();
  threadTitleInputField->SetText(word);
  if (wasBlank) SetSearchButtonActive(true);  // the screen says what is missing
}

}  // namespace Varek::View::Bbs::SearchThread
