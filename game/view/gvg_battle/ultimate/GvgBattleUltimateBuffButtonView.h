#pragma once
#include "engine/render/Sprite.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::GvgBattle {

// The face of a god. It opens what the god does.
class GvgBattleUltimateBuffButtonView : public BaseButton<EventHandler::GvgBattle::IGvgBattleUiEventHandler> {
 public:
  void SetId(int ultimateArtMethodMstId) { methodMstId = ultimateArtMethodMstId; }
  void SetSprite(SpritePtr sprite) { summonSprite = std::move(sprite); }

 private:
  AUTHORED(bool, isBuff, false);  // the god's power is in force
  int methodMstId{};
  SpritePtr summonSprite;

  void Execute(EventHandler::GvgBattle::IGvgBattleUiEventHandler& controller) override {
    controller.OnShowUltimateSkillDetail(methodMstId, summonSprite, isBuff);
  }
};

}  // namespace Varek::View::GvgBattle
