/*
 * Declares a popup that pages through a battle log it holds complete: SetData receives the history
 * answer, and the four page methods choose which part of it is on view. The log window in
 * GvgBattleLogViewController differs in that its tabs and pager request each page anew.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/net/gvg_battle/GvgBattleCalls.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::GvgBattle {

using Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes;

class GvgBattleLogDataWindow : public Component {
 public:
  void Init(const Data::GvgBattle::GvgBattleHistoryRecord& record);

 private:
  WIRED(Image, backgroundImage);
  WIRED(Image, borderImage);
  WIRED(Image, playerNamaBaseImage);
  WIRED(Text, playerNameText);
  WIRED(Text, timerText);
  WIRED(Text, LogText);
  // What the own guild's deeds have in place of the others' looks.
  AUTHORED(std::string, borderImageEnemy);
  AUTHORED(std::string, baseImageEnemy);
  // The divisions bring 0 to 255 channel values into the range 0 to 1, so 236 becomes about 0.925.
  // The float divisor matters: with integers, 236 / 255 would be 0.
  AUTHORED(Color, enemyColor, 1.0f, 236 / 255.0f, 234 / 255.0f, 1.0f);
};

// "GvgBattleLogPopup": a whole log that somebody has already, cut into pages of ten.
class GvgBattleLogPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;  // a GvgBattleGetBattleHistoryRes
  void NextPageLoad();
  void PrevPageLoad();
  void FirstPageLoad();
  void LastPageLoad();

 private:
  static constexpr int pageMaxDataCount = 10;

  void OnCreate() override;
  void ShowPage(int page);

  WIRED(Text, titleText);
  WIRED(ScrollView, content);
  WIRED_TEMPLATE(GvgBattleLogDataWindow, logDataWindow);
  WIRED(Button, firstButton);
  WIRED(Button, prevButton);
  WIRED(Text, pagerCountText);
  WIRED(Button, nextButton);
  WIRED(Button, lastButton);
  WIRED(HidePagePopupButton, closeButton);
  std::vector<Ref<GvgBattleLogDataWindow>> rows;
  GvgBattleGetBattleHistoryRes battleHistoryRes;
  int nowPageCount{}, pageMaxCount{};
};

}  // namespace Varek::View::GvgBattle
