#pragma once
#include "game/model/art/ArtMstModel.h"
#include "game/view/common/HidePagePopupButton.h"
#include "game/view/quest_battle/QuestBattleArtPopupParams.h"
#include "game/view/quest_battle/QuestBattleControls.h"

namespace Varek::View::QuestBattle {

// What an art does and costs, with the question whether to summon it or the reason why that can't be done. Each of its
// buttons closes it.
class ConfirmArtPopupBase : public PopupView {
 protected:
  struct Obstacles {
    bool isOwnSummoned{}, isNowOnSummon{}, isSameKindSummoned{};
    int currentSp{};
  };
  template <class Prepare, class Close>
  class Choice : public Component {
   public:
    WIRED(Close, cancelButton);
    WIRED(Prepare, prepareButton);
  };

  // False when there is an obstacle, which it then names.
  bool ShowArt(const Model::Art::ArtMstModel& art, const Obstacles& obstacles);
  void CloseWith(std::initializer_list<Ref<Button>> buttons);
  void Close();

 private:
  WIRED(Text, artNameText);
  WIRED(Text, artNeadSP);
  WIRED(Text, artPrepareTimeText);
  WIRED(Text, artAffectTimeText);
  WIRED(Text, artTargetAndTimeText);
  WIRED(Text, artDescriptionText);
  WIRED(Text, isUsedReason);
};

class QuestBattlePrepareArtButton : public BaseButton<IQuestBattleUiEventHandler> {
 public:
  int artMstId{};

 private:
  void Execute(IQuestBattleUiEventHandler& controller) override { controller.OnClickUseArt(artMstId); }
};

class QuestArtPopupClose : public ClickButton<&IBattleEventHandler::OnArtPopupClose> {};

class QuestBattleConfirmArtPopupView : public ConfirmArtPopupBase {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  using Buttons = Choice<QuestBattlePrepareArtButton, QuestArtPopupClose>;

  WIRED(Text, artCardNameText);
  WIRED(Buttons, prepareButtonGroup);
  WIRED(QuestArtPopupClose, CloseButton);
};

// The art that has been summoned, with the time until it begins or ends. Its clock starts at the battle's.
class QuestBattleSummonSkillDetailPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, artNameText);
  WIRED(Image, summonImage);
  WIRED(Image, summonImageBlackMask);
  WIRED(Text, skillNameText);
  WIRED(Text, usedPlayerName);
  WIRED(Text, affectTime);
  WIRED(Text, affectReady);
  WIRED(Text, affectPlaying);
  WIRED(Text, affectEnd);
  WIRED(Text, viewTime);
  WIRED(Text, skillTargetAndTimeText);
  WIRED(Text, skillDescriptionText);
  WIRED(HidePagePopupButton, closeButton);
  int artMstId{};
  DateTime nowTime, artStartTimeCheck, artEndTimeCheck;

  void OnStart() override { StartTask(LoadIcon()); }
  void OnUpdate() override;
  void SkillDataInput(const QuestBattleConfirmUsedArtPopupParam& summon);
  void ShowState();
  Routine LoadIcon();
};

}  // namespace Varek::View::QuestBattle
