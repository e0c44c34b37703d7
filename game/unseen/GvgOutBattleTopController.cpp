// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/controller/common/BaseController.h"
#include "game/data/gvg_out_battle/GvgOutBattleValues.h"
#include "game/unseen/GvgOutBattleViews.h"

namespace Varek::Controller::GvgOutBattle {

// The older lobby of guild battles: when the next one begins, and those of the day.
class GvgOutBattleTopController : public BaseController {
  void OnStart() override {
    GvgOutBattleTopModelRepository::GetGvgBattleTopModel(
        Guarded(this,
                [this](const auto& model) {
                  using Shown = Data::GvgOutBattle::GvgOutBattleBaseValue;
                  gvgOutBattleContentParts->Init(model);
                  if (StoredValueBase::GetValue<Shown>().lastGvgDataId != model.lastGvgDataId)
                    StoredValueBase::SetValue(Shown{.lastGvgDataId = model.lastGvgDataId});
                }),
        ShowErrors());
  }

  WIRED(View::GvgOutBattle::GvgOutBattleTopDataPartsView, gvgOutBattleContentParts);
};
SCENE("GvgOutBattleTop", GvgOutBattleTopController);

}  // namespace Varek::Controller::GvgOutBattle
