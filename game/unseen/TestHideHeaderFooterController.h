// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::MyPage {

// For trying out a screen without header and footer.
class TestHideHeaderFooterController : public BaseController {
 public:
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
};

}  // namespace Varek::Controller::MyPage
