#pragma once
#include "common/core/TimedObjects.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// What a skill does, for as long as the finger that asked for it stays down.
class BattleSkillDetailView : public Component {
 public:
  void Init(int skillMstId);
  void SkillDataInput(int skillMstId);

 protected:
  void OnUpdate() override;

 private:
  class Sheet : public Component {
   public:
    WIRED(Text, skillNameText);
    WIRED(Text, skillNeedSp);
    WIRED(Text, skillTargetAndTime);
    WIRED(Text, skillDescription);
  };

  WIRED(Image, background);
  WIRED(Sheet, detailView);
  WIRED_SELF(CanvasGroup, canvasGroup);
  bool isCreate{};
};

// The name of a skill that is being used. It ends by itself.
class SkillNamePopup : public Component {
 public:
  void SetName(const std::string& text) { skillName->SetText(text); }
  void SetImage(SpritePtr sprite) { frameImage->SetSprite(std::move(sprite)); }

 private:
  WIRED(Image, frameImage);
  WIRED(Text, skillName);
  WIRED_SELF(DieByTime, end);
};

}  // namespace Varek::View::Common
