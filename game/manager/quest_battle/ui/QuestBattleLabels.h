#pragma once
#include "game/manager/quest_battle/ui/QuestBattleUiResourceManager.h"
#include "game/view/common/battle/status/BattleLabels.h"

namespace Varek::Manager::QuestBattle {

// Everything that pops up over the stage of a quest: values, names of skills, messages and chat bubbles. The tutorial's
// display has one, too.
class QuestBattleLabels : public View::Common::BattleLabels {
 public:
  using ToScreen = std::function<Vector3(Vector3)>;

  WIRED(QuestBattleUiResourceManager, uiResourceManager);
  QuestType questType{};
  bool isPunchSlowed{};  // the player's own numbers also take longer to swing out

  void ShowActionValue(int damage, ActionFlag actionflag, Validness validness, AttackMeansType attackMeansType,
                       float typeSize, Vector3 targetPos, ToScreen getPos, bool isOwns, bool isMainCharacter);
  void ViewJoinMemberCheck(Ref<SceneObject> target, ToScreen getPos);
  void ViewJoinMemberName(Ref<SceneObject> target, const std::string& name, ToScreen getPos);
  void ShowMessageText(const std::string& text);
  void SkillNameView(bool isOwn, int rarity, const std::string& skillName);
  void ShowSkillName(const std::string& skillName, int frame);
  void ShowChatText(const std::string& text, Ref<SceneObject> target, ToScreen getPos);
  void ShowChatStamp(const Model::Chat::ChatStampMstModel& stamp, Ref<SceneObject> target, ToScreen getPos);

  // Keeps a part of the display over an object of the stage, for as long as both exist.
  static Routine FollowTarget(Ref<SceneObject> label, Ref<SceneObject> target, ToScreen getPos);

 private:
  size_t fourHitsShown{};

  Ref<Value> TemplateFor(ActionFlag actionflag, Validness validness, bool isMine) const;
  void BuffSpriteMove(View::Common::BattleBuffView& label, ActionFlag type, int value, bool isMyCharacter) const;
};

}  // namespace Varek::Manager::QuestBattle
