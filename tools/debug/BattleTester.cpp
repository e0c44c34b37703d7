/*
 * Replaces the result text in the scroll view and resets its scroll position.
 */
#include "tools/debug/BattleTester.h"

namespace Varek::Controller::Test {

void TestApiMainView::SetResultText(const std::string& text) {
  resultScroll->Content()->NeedComponent<Text>()->SetText(text);
  resultScroll->SetNormalizedPosition({0, 1});
}

}  // namespace Varek::Controller::Test
