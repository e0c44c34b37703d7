#pragma once
#include "engine/effects/Effect.h"
#include "game/view/common/battle/BattleArtViews.h"
#include "game/view/common/battle/BattleSkillViews.h"
#include "game/view/common/battle/status/ActionValueFallowTarget.h"
#include "game/view/common/battle/status/ChatBubbles.h"
#include "game/view/gvg_battle/GvgBattleChatTextShow.h"
#include "game/view/gvg_battle/GvgBattleParts.h"
#include "game/view/gvg_battle/hand/GvgBattleSkillCardButtonView.h"

namespace Varek::Manager::GvgBattle {

// What the display of a guild battle copies from. It stands on an inactive object, so its copies are active as soon as
// they have a place.
class GvgBattleUiResourceManager : public Component {
 public:
  using Value = View::Common::ActionValueFallowTarget;

  WIRED(View::Common::BattleBuffView, buffAndDebuff);  // pictures without words, for all languages
  WIRED(View::Common::BattleBuffView, buffAndDebuffMyCharacter);
  WIRED(View::GvgBattle::GvgBattleChatTextShow, chatTextScroll);
  WIRED(View::Common::SkillNamePopup, skillNameViewPopup);
  AUTHORED(std::vector<std::string>, skillNameViewFrame);
  AUTHORED(std::vector<std::string>, ultimateSummonFace);  // of each god
  AUTHORED(std::vector<std::string>, ultimateArtIconCircle);
  WIRED(Value, ActionValueViewNormal);
  WIRED(Value, ActionValueViewHeal);
  WIRED(Value, ActionValueViewMyCharacterNormal);
  WIRED(Value, ActionValueViewMyCharacterHeal);
  WIRED(Value, ActionValueViewMyCharacterMiss);
  WIRED(Engine::Effect, useCardEffect);
  WIRED(View::GvgBattle::GvgBattleSkillDetailView, battleSkillDetailView);
  WIRED(View::Common::NightmareTextCutinView, nightmareUserName);
  WIRED(View::Common::ChatTextView, chatTextViewPrefab);
  WIRED(View::Common::ChatStampView, chatStampViewPrefab);
  WIRED(Engine::Effect, touchShipEffect);
  WIRED(View::GvgBattle::GuildShipDestroyedCutin, guildShipDestroySuccessCutin);
  WIRED(Engine::Effect, soulDischarge01Effect);
  WIRED(Engine::Effect, soulDischarge02Effect);
  WIRED(Engine::Effect, soulDischarge01LeftEffect);
};

}  // namespace Varek::Manager::GvgBattle

namespace Varek {
using Manager::GvgBattle::GvgBattleUiResourceManager;
}
