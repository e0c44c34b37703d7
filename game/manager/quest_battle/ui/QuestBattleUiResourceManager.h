#pragma once
#include "engine/effects/Effect.h"
#include "game/view/common/battle/BattleArtViews.h"
#include "game/view/common/battle/BattleSkillViews.h"
#include "game/view/common/battle/status/ActionValueFallowTarget.h"
#include "game/view/common/battle/status/ChatBubbles.h"
#include "game/view/gvg_battle/GvgBattleChatTextShow.h"
#include "game/view/quest_battle/QuestBattleNotices.h"

namespace Varek::Manager::QuestBattle {

// What the display of a quest battle, and that of the tutorial, copies from. It stands on an inactive object, so its
// copies are active as soon as they have a place.
class QuestBattleUiResourceManager : public Component {
 public:
  using Value = View::Common::ActionValueFallowTarget;

  WIRED(View::QuestBattle::QuestContinueResultMessageView, continueResultText);
  WIRED(Engine::Effect, useCardEffect);
  WIRED(View::Common::SkillNamePopup, skillNameViewPopup);
  WIRED(View::Common::SkillNamePopup, pelqSkillNameViewPopup);
  AUTHORED(std::vector<std::string>, skillNameViewFrame);
  WIRED_LIST(View::QuestBattle::QuestConversationView, storyTalk, 2);  // with the portrait left and right
  WIRED(View::QuestBattle::QuestConversationView, pelqStoryTalk);
  WIRED(Value, ActionValueViewNormal);
  WIRED(Value, ActionValueViewWeak);
  WIRED(Value, ActionValueViewResist);
  WIRED(Value, ActionValueViewHeal);
  WIRED(Value, ActionValueViewMyCharacterNormal);
  WIRED(Value, ActionValueViewMyCharacterWeak);
  WIRED(Value, ActionValueViewMyCharacterResist);
  WIRED(Value, ActionValueViewMyCharacterHeal);
  WIRED(Value, ActionValueViewMyCharacterMiss);
  WIRED(View::Common::BattleBuffView, buffAndDebuff);  // pictures without words, for all languages
  WIRED(View::Common::BattleBuffView, buffAndDebuffMyCharacter);
  WIRED(View::Common::BattleSkillDetailView, battleSkillDetailView);
  WIRED(View::Common::NightmareTextCutinView, nightmareUserName);
  WIRED(Value, joinMemberUserName);
  WIRED(View::QuestBattle::QuestContinueResultMessageView, joinMemberPlayer);
  WIRED(View::Common::ChatTextView, chatTextViewPrefab);
  WIRED(View::Common::ChatStampView, chatStampViewPrefab);
  WIRED(View::GvgBattle::GvgBattleChatTextShow, chatTextScroll);
  WIRED(Image, bossScenarioStillEffect);
};

}  // namespace Varek::Manager::QuestBattle
