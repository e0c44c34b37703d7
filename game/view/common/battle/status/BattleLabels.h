#pragma once
#include "engine/motion/Tween.h"
#include "game/model/art/ArtMstModel.h"
#include "game/view/common/battle/BattleArtViews.h"
#include "game/view/common/battle/BattleSkillViews.h"
#include "game/view/common/battle/status/ActionValueFallowTarget.h"
#include "game/view/common/battle/status/ChatBubbles.h"

namespace Varek::Model::Character {
class CharacterModel;
}
namespace Varek::Model::Chat {
class ChatStampMstModel;
}

namespace Varek::View::Common {

// What pops up over the stage of a battle and goes by itself. Fingers reach through it.
class BattleLabels : public Component {
 public:
  // A copy of one of the templates, in front of all others.
  template <class T>
  Ref<T> Show(const Ref<T>& original) {
    return Instantiate(original, &GetObject());
  }

  // Says who has called an art, or that it has begun, when the caller's picture is there.
  Routine ShowArtUse(Ref<NightmareTextCutinView> original, bool isNew, Model::Art::ArtMstModel art,
                     std::string playerName, Ptr<Model::Character::CharacterModel> job);

 protected:
  using Value = ActionValueFallowTarget;

  // A number fades. With a second factor it also leaps and rises; both stretch the time that this takes.
  static void ActionValueMove(Value& label, float timeFactor, std::optional<float> leapFactor);
  static void MissSpriteMove(Value& label);
  static void SetBuffSprite(BattleBuffView& label, ActionFlag type, int value);
  static void RemoveAfter(Tween tween, Component& label);

  void ShowSkillName(const Ref<SkillNamePopup>& original, const std::string& skillName, const std::string& frame);
  // A bubble takes the place of what its speaker has said before.
  Ref<ChatTextView> AddBubble(const SceneObject* speaker, const Ref<ChatTextView>& original, const std::string& text,
                              bool isPin);
  // It opens when its picture has come, or without one when there is none.
  Ref<ChatStampView> AddStamp(const SceneObject* speaker, const Ref<ChatStampView>& original,
                              const Model::Chat::ChatStampMstModel& stamp);

 private:
  WIRED_SELF(CanvasGroup, group);
  Ref<SkillNamePopup> shownSkillName;
  Ref<NightmareTextCutinView> shownArtUse;
  std::map<const SceneObject*, Ref<SceneObject>> bubbles;  // the last of each speaker

  void OnCreate() override { group->SetBlocksTouches(false); }
  void KeepBubble(const SceneObject* speaker, Component& bubble);
  static Routine FillStamp(Ref<ChatStampView> bubble, Model::Chat::ChatStampMstModel stamp);
};

}  // namespace Varek::View::Common
