#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/battle/BattleTypes.h"

namespace Varek::View::Common {

// A number, a sign or a name that stays over a place of the stage while the camera moves. Whoever makes it also fades
// and removes it.
class ActionValueFallowTarget : public Component {
 public:
  using ToScreen = std::function<Vector3(Vector3)>;

  // The values of others scatter below the place. A font size of 0 keeps that of the template.
  void Init(bool isOwns, Vector3 target, ToScreen getTargetPositionAtFrontCamera, const std::string& textValue,
            Validness attackTypeValidness, AttackMeansType attackMeansType, QuestType questType, int fontSize = 0);

  // Each may be none.
  Ref<Text> ActionValueText() const { return actionValueText; }
  Ref<Image> ActionValueImage() const { return actionValueImage; }
  Ref<Image> AttackTypeImage() const { return attackTypeImage; }
  Transform& ActionValueRectTransform() const { return GetObject().GetTransform(); }

 protected:
  void OnUpdate() override { Follow(); }

 private:
  WIRED_OPTIONAL(Image, actionValueImage);
  WIRED_OPTIONAL(Text, actionValueText);
  WIRED_OPTIONAL(Image, attackTypeImage);
  AUTHORED(std::vector<std::string>, attackTypeSprite);  // physical and magical
  Vector3 target;
  Vector2 offsetPos;
  ToScreen toScreen;

  void Follow();
};

// The value of a buff, which is a picture. The buffs count from 0: attack, defence, magic attack, magic defence, all.
class BattleBuffView : public ActionValueFallowTarget {
 public:
  Ref<Image> BuffImage() const { return ActionValueImage(); }
  void SetBuffSprite(int buffValue) { Show(buffUp->at(buffValue)); }
  void SetDebuffSprite(int buffValue) { Show(buffDown->at(buffValue)); }
  void SetNoAffectSprite() { Show(noAffect); }

 private:
  AUTHORED(std::string, noAffect);
  AUTHORED(std::vector<std::string>, buffUp);
  AUTHORED(std::vector<std::string>, buffDown);

  void Show(const std::string& sprite);
};

}  // namespace Varek::View::Common
