#pragma once
#include "game/manager/gvg_battle/ui/GvgBattleUiResourceManager.h"
#include "game/view/common/battle/status/BattleLabels.h"

namespace Varek::Manager::GvgBattle {

// Values, names of skills and chat bubbles over the stage of a guild battle.
class GvgBattleLabels : public View::Common::BattleLabels {
 public:
  using ToScreen = std::function<Vector3(Vector3)>;

  Ref<GvgBattleUiResourceManager> uiResourceManager;

  // None for what isn't shown as a value. A size of 2 stands for the enemy's ship.
  Ref<SceneObject> ShowActionValue(int damage, ActionFlag actionflag, float typeSize, Vector3 target, ToScreen getPos,
                                   bool isOwns, bool isMyCharacter);
  void SkillNameView(int rare, const std::string& skillName);
  Ref<SceneObject> ShowChatText(const SceneObject* speaker, const std::string& text, bool isPin);
  Ref<SceneObject> ShowChatStamp(const SceneObject* speaker, const Model::Chat::ChatStampMstModel& stamp);

 private:
  Ref<Value> TemplateFor(ActionFlag actionflag, bool isMine) const;
  static void BuffSpriteMove(View::Common::BattleBuffView& label, ActionFlag type, int value);
};

}  // namespace Varek::Manager::GvgBattle
