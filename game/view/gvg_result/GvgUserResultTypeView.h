/*
 * Shows a player's battle figures as blocks of named rows, with a button that leads to the
 * rankings. SetData fills the rows and SetGvgUserResultTypeView picks the blocks to be seen;
 * neither calls the other, so a caller needs both.
 */
#pragma once
#include "game/event_handler/gvg_out_battle/GvgOutBattleEvents.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/gvg_result/GvgFigures.h"

namespace Varek::View::GvgResult {

using EventHandler::GvgOutBattle::IGvgUserResultOutBattleEventHandler;
using GvgUserResultType = IGvgUserResultOutBattleEventHandler::GvgUserResultType;

class GvgUserRankingPopupButton
    : public ClickButton<&IGvgUserResultOutBattleEventHandler::OnGvgUserRankingPopupButtonClicked> {};

// A player's statistics of a battle: all deeds, or those of one sort.
class GvgUserResultTypeView : public Component {
 public:
  void SetData(const Data::GvgOutBattle::GvgUserResultInfoTable& table);
  void SetGvgUserResultTypeView(GvgUserResultType type);

 private:
  class GvgFigureRow : public Component {
   public:
    void Show(const std::string& name, const GvgUserResultInfoModel& deeds, GvgFigures::More more) {
      nameText->SetText(name);
      figures->Show(deeds, more);
    }

   private:
    WIRED(Text, nameText);
    WIRED(GvgFigures, figures);
  };

  class GvgFigureBlock : public Component {
   public:
    WIRED(Text, headingText);
    WIRED(Text, moreCaptionText);
    // Five, as the longest contents have: the totals and the kinds of weapon.
    WIRED_LIST(GvgFigureRow, rows, 5);
  };

  // The order matters, as a block gets its content and its page by its place.
  WIRED_LIST(GvgFigureBlock, blocks, 6);
  WIRED(GvgUserRankingPopupButton, rankingButton);
};

}  // namespace Varek::View::GvgResult
