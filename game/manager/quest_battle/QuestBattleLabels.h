#pragma once
#include "game/manager/quest_battle/QuestBattleUiResourceManager.h"

namespace Varek::Manager::QuestBattle {

// Everything that pops up over the stage and goes by itself: values, names of skills, messages and chat bubbles.
// Fingers reach through it. The tutorial's display has one, too.
class QuestBattleLabels : public Component {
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
  Ref<View::Common::ChatStampView> ShowChatStamp(Ref<SceneObject> target, ToScreen getPos);

  // A copy of one of the templates, in front of all others.
  template <class T>
  Ref<T> Show(const Ref<T>& original) {
    return Instantiate(original, &GetObject());
  }

  // Keeps a part of the display over an object of the stage, for as long as both exist.
  static Routine FollowTarget(Ref<SceneObject> label, Ref<SceneObject> target, ToScreen getPos);

 private:
  using Value = View::Common::ActionValueFallowTarget;

  WIRED_SELF(CanvasGroup, group);
  Ref<View::Common::SkillNamePopup> shownSkillName;

  void OnCreate() override { group->SetBlocksTouches(false); }
  Ref<Value> TemplateFor(ActionFlag actionflag, Validness validness, bool isMine) const;
  void ActionValueMove(Value& label, bool isMyCharacter) const;
  void BuffSpriteMove(View::Common::BattleBuffView& label, ActionFlag type, int value, bool isMyCharacter) const;
  static void MissSpriteMove(Value& label);
};

}  // namespace Varek::Manager::QuestBattle
