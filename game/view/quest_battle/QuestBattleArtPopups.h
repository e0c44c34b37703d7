#pragma once
#include "game/model/card/CardMstModel.h"
#include "game/model/quest_battle/QuestBattleUserArtModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"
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
  bool ShowArt(const Model::Art::ArtMstModel& art, int leadTime, const Obstacles& obstacles);
  void CloseWith(std::initializer_list<Ref<Button>> buttons);
  void Close();
  void GoBack();  // as its button for closing does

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

// The question in a battle. Repository has the arts that the player can call there.
template <class Param, class Repository, class Prepare>
class ConfirmArtPopup : public ConfirmArtPopupBase {
 public:
  bool SetData(const BaseInitialData& data) override {
    const auto* asked = data.As<Param>();
    if (!asked) return false;
    const auto own = Repository::FindById(asked->artMstId);
    const auto card = own ? CardMstModelRepository::GetByCardMstId(own.cardMstId()) : CardMstModel();
    artCardNameText->SetText(card ? card->name : "");
    const auto art = Model::Art::ArtMstModelRepository::GetByArtId(asked->artMstId);
    const bool isAvailable =
        ShowArt(art, own ? own.leadTime() : art->leadTime,
                {asked->isOwnSummoned, asked->isNowOnSummon, asked->isSameKindSummoned, asked->currentSp});
    prepareButtonGroup->GetObject().SetActive(isAvailable);
    CloseButton->GetObject().SetActive(!isAvailable);
    prepareButtonGroup->prepareButton->artMstId = asked->artMstId;
    CloseWith({prepareButtonGroup->prepareButton, prepareButtonGroup->cancelButton, CloseButton});
    androidBackKeyAction = [this] { GoBack(); };
    return true;
  }

  void SetPreparable(bool value) { prepareButtonGroup->prepareButton->SetInteractable(value); }

 private:
  using Buttons = ConfirmArtPopupBase::Choice<Prepare, QuestArtPopupClose>;

  WIRED(Text, artCardNameText);
  WIRED(Buttons, prepareButtonGroup);
  WIRED(QuestArtPopupClose, CloseButton);
};

class QuestBattleConfirmArtPopupView
    : public ConfirmArtPopup<QuestBattleConfirmArtPopupParam, Model::QuestBattle::QuestBattleUserArtModelRepository,
                             QuestBattlePrepareArtButton> {};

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
