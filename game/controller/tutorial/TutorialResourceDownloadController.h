#pragma once
#include "engine/ui/Text.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"

namespace Varek::Controller::Common {

// Fetches every table and file that the game needs, while the guides talk ("TutorialResourceDownload"). Only when all
// of it has arrived the download counts as finished, and the film begins; whatever fails leads to the title.
class TutorialResourceDownloadController : public BaseController, public INavigatorTalkEventHandler {
 public:
  BackType ViewBackType() const override { return BackType::Black; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }

  void OnNavigatorTalk(TalkEvent) override {}
  void OnNavigatorTalkFinished() override {}
  void OnPressAndroidBackKey() override;

 protected:
  void OnStart() override;

 private:
  using Tables = std::vector<int>;

  Routine Run();
  RoutineOf<bool> FetchAll();
  RoutineOf<bool> FetchTalk();
  RoutineOf<bool> FetchTables();
  RoutineOf<bool> FetchFiles();
  // None when the check has failed.
  RoutineOf<std::optional<Tables>> ChangedTables(bool isBackgroundConnection);
  // False when any of them didn't come.
  RoutineOf<bool> Fetch(Tables tables, bool isBackgroundConnection);

  WIRED(Text, WiFiText);
  WIRED_SELF(NavigatorTalkControllerExtension, naviExtension);
};

}  // namespace Varek::Controller::Common
