/*
 * Declares the parts of the tutorial battle's screen. Other code sets the cards' controller, cool
 * time and ids through public members, and the views only show them and report taps. The
 * controller is merely declared here and its header is included by the source file.
 */
#pragma once
#include "game/model/skill/SkillMstModel.h"
#include "game/view/common/battle/BattleSkillCardButtonViewBase.h"
#include "game/view/quest_battle/QuestBattleControls.h"

namespace Varek::Manager::QuestBattle {
class QuestTutorialController;
}

// The gauges, the cards and the art in the scripted battle.
namespace Varek::View::QuestBattle {

class QuestTutorialHeaderView : public Component {
 public:
  WIRED(Text, waveNumView);
};

class QuestTutorialSpGauge : public Component {
 public:
  void Show(int currentSp, int maxSp);

 private:
  WIRED(Image, mySpGauge);
  WIRED(Text, spTitleText);
  WIRED(Text, mySpAmountText);
};

// Here useCheck says that the card may be used.
class QuestTutorialSkillCardButtonView : public Common::Battle::BattleSkillCardButtonViewBase {
 public:
  // UseCard calls through this without a check, so it must be set before the card can be tapped.
  Ref<Manager::QuestBattle::QuestTutorialController> controller;

  void Init(int cardDataId, int mstID, int rarity, int cardAttribute, const Model::Skill::SkillMstModel& model,
            SpritePtr cardImage);
  void UseCard();
  float CoolTime() const { return coolTime; }
  // Starts the countdown. From the next update on, useCheck is false until the time has run out,
  // so taps on the card do nothing meanwhile.
  void SetCoolTime(float seconds) { coolTime = seconds; }
  void OnLongPress(const Pointer& pointer) override;

 private:
  void OnStart() override;
  void OnUpdate() override;
};

// It takes one tap.
class QuestTutorialShowConfirmArtButton : public BaseButton<IQuestTutorialEventHandler> {
 public:
  // Handed to the event handler on the tap; both are 0 until someone sets them.
  int artMstId{}, cardMstId{};

  Ref<Image> ArtImage() const { return artImage; }
  Ref<Text> ArtButtonText() const { return artButtonText; }
  Ref<Image> ArtButtonSelected() const { return artButtonSelected; }

 private:
  WIRED(Image, artImage);
  WIRED(Text, artButtonText);
  WIRED(Image, blackMask);
  WIRED(Text, selfUsed);
  WIRED(Image, artButtonSelected);

  void Execute(IQuestTutorialEventHandler& controller) override;
};

}  // namespace Varek::View::QuestBattle
