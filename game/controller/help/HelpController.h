#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/help/HelpViews.h"

namespace Varek::Controller::Help {

// What both screens of the help are: a title above a list of lines.
class HelpListController : public BaseController, public View::Help::IHelpItemButtonEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }

 protected:
  // Sorts the rows by that column, lists them and moves the screen in.
  Routine Fill(std::vector<HelpMstModel> rows, int Data::Mst::HelpMstRecord::* order);

  WIRED(Text, pageTitle);

 private:
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(ScrollView, helpList);
  WIRED_TEMPLATE(View::Help::HelpItem, helpItem);
  std::vector<Ref<View::Help::HelpItem>> lines;
};

// The screen "Help": the categories.
class HelpController : public HelpListController {
 public:
  void OnHelpItemButtonClick(const HelpMstModel& helpMstModel) override;

 protected:
  void OnStart() override;
};

// The screen "HelpSub": the entries of one category.
class HelpSubController : public HelpListController {
 public:
  struct InitialData {
    HelpMstModel selectedMainCategory;
  };
  void Initialize(const BaseInitialData& data) override;
  void OnHelpItemButtonClick(const HelpMstModel& helpMstModel) override;

 protected:
  void OnStart() override;

 private:
  HelpMstModel selectedMainCategory;
};

}  // namespace Varek::Controller::Help
