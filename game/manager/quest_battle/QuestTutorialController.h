/*
 * Declares the controller that runs the tutorial battle. Initialize takes over the data it is
 * opened with, and the id getters read from that copy afterwards, so they are of use only once
 * Initialize has run. Characters and cards call the plain public methods, while panels and buttons
 * reach it through the overrides of IQuestTutorialEventHandler.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/manager/quest_battle/QuestTutorialInitData.h"

namespace Varek::Manager::QuestBattle {

// The scripted battle of three waves that a new player fights first. It asks no server.
class QuestTutorialController : public BaseController, public EventHandler::QuestBattle::IQuestTutorialEventHandler {
 public:
  using InitData = QuestTutorialInitData;
  using QuestCharacterActionView = View::Character::QuestCharacterActionView;
  using QuestCharacterStatusUiView = View::Common::QuestCharacterStatusUiView;

  // As gives a pointer that is tested before use: data of another type leaves initial as it was,
  // with no error raised. The data is copied, so the caller's object need not outlive the call.
  void Initialize(const BaseInitialData& data) override {
    if (const auto* given = data.As<InitData>()) initial = *given;
  }
  // The common header and footer are both declined, which leaves the whole display to the battle.
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  int CharacterMstId() const { return initial.characterMstId; }
  int QuestStageMstId() const { return initial.questStageMstId; }

  // For its characters and cards.
  int GetTutorialNumber() const;
  void CardDeckEnableChange(bool enable);
  void SkillCardTouched(int cardDataId, int cardMstId);
  Routine EnemyDieCheck(float delay);
  void ScreenCameraShakeWithTime(float term);
  void ViewCharacterActionValue(Ref<QuestCharacterActionView> target, int damage, int property, float typeSize,
                                bool isMyCharacter);

  // From here on the methods override the handler interface, so a changed signature must be
  // changed there too or the override won't compile.
  void OnQuestCharacterDie(Ref<QuestCharacterStatusUiView> characterStatus) override;
  void OnQuestCharacterLive(Ref<QuestCharacterStatusUiView> characterStatus) override;
  void OnTapControllButton(bool isSkill) override;
  void OnClickShowArtDetail(int artMstId, int cardMstId) override;
  void OnArtPopupClose() override;
  void OnClickUseArt(int artMstId, int cardMstId) override;

 private:
  // Held by value, so it exists with its default contents even before Initialize.
  InitData initial;
};

}  // namespace Varek::Manager::QuestBattle
