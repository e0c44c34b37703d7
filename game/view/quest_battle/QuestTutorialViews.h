#pragma once
#include "game/model/skill/SkillMstModel.h"
#include "game/view/common/battle/BattleSkillCardButtonViewBase.h"
#include "game/view/quest_battle/QuestBattleArtPopups.h"

namespace Varek::Manager::QuestBattle {
class QuestTutorialController;
}

// The gauges, the cards, the art and its popup in the scripted battle.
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
  Ref<Manager::QuestBattle::QuestTutorialController> controller;

  void Init(int cardDataId, int mstID, int rarity, int cardAttribute, const Model::Skill::SkillMstModel& model,
            SpritePtr cardImage);
  void UseCard();
  float CoolTime() const { return coolTime; }
  void SetCoolTime(float seconds) { coolTime = seconds; }
  void OnLongPress(const Pointer& pointer) override;

 private:
  void OnStart() override;
  void OnUpdate() override;
};

// It takes one tap.
class QuestTutorialShowConfirmArtButton : public BaseButton<IQuestTutorialEventHandler> {
 public:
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

class QuestTutorialPrepareArtButton : public BaseButton<IQuestTutorialEventHandler> {
 public:
  int artMstId{}, cardMstId{};

 private:
  void Execute(IQuestTutorialEventHandler& controller) override { controller.OnClickUseArt(artMstId, cardMstId); }
};

class QuestTutorialArtPopupClose : public ClickButton<&IQuestTutorialEventHandler::OnArtPopupClose> {};

struct QuestTutorialConfirmArtPopupParam {
  int artMstId{}, cardMstId{};
  bool isUsed{};
  int currentSp{};
  bool isPlaying{}, userAlreadyUsedArt{};
};

class QuestTutorialConfirmArtPopupView : public ConfirmArtPopupBase {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  using Buttons = Choice<QuestTutorialPrepareArtButton, QuestTutorialArtPopupClose>;

  WIRED(Text, titleText);
  WIRED(Buttons, prepareButtonGroup);
  WIRED(QuestTutorialArtPopupClose, CloseButton);
};

}  // namespace Varek::View::QuestBattle
