#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::Data::GvgBattle {
struct GvgBattleHistoryRecord;
}
namespace Varek::Net::Http::GvgBattle {
struct GvgBattleGetBattleHistoryRes;
}

namespace Varek::View::GvgBattle {

class GvgBattleLogViewController;
using Data::GvgBattle::HistoryType;

class GvgBattleLogTabButtonView : public BaseButton<EventHandler::GvgBattle::IGvgBattleUiEventHandler> {
 public:
  enum class TabButtonMode { All, Own, OwnTeam, EnemyTeam, Summon };  // as HistoryType

  TabButtonMode buttonMode{};
  void SetButtonSelected(bool selected);

 private:
  void Execute(EventHandler::GvgBattle::IGvgBattleUiEventHandler& controller) override;

  WIRED(Image, buttonImageOff);
  WIRED(Image, buttonImageOn);
  WIRED(Text, labelText);
};

class GvgBattleLogPagerButtonView : public BaseButton<EventHandler::GvgBattle::IGvgBattleUiEventHandler> {
 public:
  enum class ButtonMode { Prev, Next, First, Last };

  ButtonMode buttonMode{};
  Ref<GvgBattleLogViewController> gvgBattleLogView;

 private:
  void Execute(EventHandler::GvgBattle::IGvgBattleUiEventHandler& controller) override;
};

// One deed in the log. Its row is as high as the text needs.
class GvgBattleLogAllDataArticle : public Component {
 public:
  void Init(const Data::GvgBattle::GvgBattleHistoryRecord& data);

 private:
  WIRED(Image, playerNamaBaseImage);
  WIRED(Text, playerNameText);
  WIRED(Text, timerText);
  WIRED(Text, logText);
  AUTHORED(std::string, baseImageEnemy);  // behind the names of the own guild, whatever it is called
};

// The window with the battle's log. Its tabs and its pager ask the screen for a page, which comes with Init.
class GvgBattleLogViewController : public Component {
 public:
  using GvgBattleGetBattleHistoryRes = Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes;

  bool IsOpen() const { return isOpen; }
  HistoryType GetHistoryType() const { return static_cast<HistoryType>(nowHistoryType); }
  void DispLoading();
  void OpenWindow();
  void CloseWindow();
  void TabSelected(int num);  // a HistoryType
  void Init(const GvgBattleGetBattleHistoryRes& data) { BattleLogListGenerate(data); }
  void Reset();

  // Pages count from 0; -1 when there is none that way.
  int GetPrevPage() const { return nowPageCount < 1 ? -1 : nowPageCount - 1; }
  int GetNextPage() const { return nowPageCount >= pageMaxCount - 1 ? -1 : nowPageCount + 1; }
  int GetFirstPage() const { return nowPageCount < 1 ? -1 : 0; }
  int GetLastPage() const { return nowPageCount >= pageMaxCount - 1 ? -1 : pageMaxCount - 1; }

 private:
  void OnCreate() override;
  void BattleLogListGenerate(const GvgBattleGetBattleHistoryRes& res);
  void PagerPageCountUpdate(int nowPage);
  Routine SwitchOffWhenClosed();

  WIRED(Animator, headerBackgroundImage);  // dims what lies behind the window
  // What the animator moves.
  class Sheet : public Component {
   public:
    WIRED_LIST(GvgBattleLogTabButtonView, tapButton, 5);
    WIRED(ScrollView, content);
    WIRED_TEMPLATE(GvgBattleLogAllDataArticle, logDataWindow);
    WIRED(Text, loadingTextObj);  // or that there is no log
    WIRED(GvgBattleLogPagerButtonView, firstButton);
    WIRED(GvgBattleLogPagerButtonView, prevButton);
    WIRED(Text, pagerCountText);
    WIRED(GvgBattleLogPagerButtonView, nextButton);
    WIRED(GvgBattleLogPagerButtonView, lastButton);
    WIRED(Button, closeButton);
  };
  WIRED(Sheet, sheet);
  WIRED_SELF(Animator, animator);
  std::vector<Ref<GvgBattleLogAllDataArticle>> rows;
  int nowHistoryType{}, nowPageCount{}, pageMaxCount{};
  bool isOpen{};
  TaskHandle closeWindowAsync;
};

}  // namespace Varek::View::GvgBattle
