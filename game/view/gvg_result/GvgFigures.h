#pragma once
#include "engine/ui/Text.h"
#include "game/data/gvg_out_battle/GvgResultRecords.h"

// What a player has done in a battle, by kinds of deeds and by weapons.
namespace Varek::View::GvgResult {

using Data::GvgOutBattle::GvgUserResultInfoModel;

// How often something was done, and how well.
class GvgFigures : public Component {
 public:
  enum class More { Nothing, Kills, Receivers };  // the last figure

  void Show(const GvgUserResultInfoModel& deeds, More more);
  static std::string CaptionOf(More more);

 private:
  WIRED(Text, totalText);
  WIRED(Text, countText);
  WIRED(Text, averageText);
  WIRED(Text, maxText);
  WIRED(Text, moreText);
};

}  // namespace Varek::View::GvgResult
