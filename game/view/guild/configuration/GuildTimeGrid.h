#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "game/view/card_list/ChoiceRow.h"

namespace Varek::View::Guild {

class GuildTimeGridParts : public ChoiceButton {
 public:
  void Set(int index, const std::string& time);

 private:
  WIRED(Text, num);
};

// The day's slots for guild battles, told by the player's clock, of which one can be chosen. They count from 1.
//
//   grid->Initialize(conditions.gvgTimeType);
//   conditions.gvgTimeType = grid->GvgTimeType();
class GuildTimeGrid : public Component {
 public:
  Event<int> onChange;

  void Initialize(int gvgTimeType);  // 0: none
  int GvgTimeType() const { return chosen; }
  void SetGvgTimeType(int gvgTimeType);

 private:
  void OnCreate() override;

  WIRED(SceneObject, timeGridLayout);
  WIRED_TEMPLATE(GuildTimeGridParts, timeGridPartsPrefab);
  WIRED_OPTIONAL(Button, resetTimeOffButton);  // left out where one has to be chosen
  std::vector<Ref<GuildTimeGridParts>> gvgTimeTypeList;
  int chosen{};
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildTimeGrid;
}
