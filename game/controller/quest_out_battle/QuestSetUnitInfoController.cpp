/*
 * Loads the player's join settings, lets them be switched between kinds of player, and sends them
 * off on the way out. StartSequence builds the model only after both requests have succeeded, and
 * the toggle then keeps model and view in step. PreTransitionSequence holds back the change of
 * scene until SendAndLeave has had its answer, so a failed request keeps the player on the screen.
 */
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/quest_out_battle/QuestPartyScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/quest_out_battle/party/QuestSetUnitInfoParts.h"

namespace Varek::Controller::QuestOutBattle {

// Who may join the player's battles. The server hears of it when the player leaves.
class QuestSetUnitInfoController : public QuestPartyScreen, public IQuestSetUnitInfoEventHandller {
 public:
  void OnClickToggleButton(QuestSetUnitInfoViewType viewType) override {
    model->SetViewType(viewType);
    questSetUnitInfoParts->SetView(viewType);
  }

  void OnClickFriendSelectButton() override {
    if (model->viewType == QuestSetUnitInfoViewType::SpecificFriend) Extension::TransitionToQuestFriendSelectScene();
  }

  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override {
    // Without a model there is nothing to send, and the way to the login must not depend on a
    // request that may fail.
    if (!model || sceneName == NameOf(SceneType::Login))
      return QuestPartyScreen::PreTransitionSequence(sceneName, std::move(transitionSequence));
    // Further attempts to leave are dropped while one is being sent. After a failure the task is
    // over, so the next attempt sends again.
    if (!sending.IsRunning()) sending = StartTask(SendAndLeave(sceneName, std::move(transitionSequence)));
  }

 private:
  void OnCreate() override {
    UseBackgroundOfArcUpTo(QuestMapGroupType::Real);
    QuestPartyScreen::OnCreate();
  }

  void OnStart() override { StartTask(StartSequence()); }

  Routine StartSequence() {
    IEventMask::Instance()->Show(MaskType::Transition);
    if (!co_await Api::GetUnitInfo(Api::OnError)) co_return;
    const auto chosen = co_await Extension::GetJoinSettingFriendDataModelList();
    if (!chosen) co_return;
    model = MakePtr<QuestSetUnitInfoModel>(QuestSetUnitInfoModel{QuestFriendModelFactory::CreateList(*chosen)});
    titleText->SetText(QuestOutBattleDefine::sceneTitleQuestSetUnitInfo());
    questSetUnitInfoParts->Initialize(*model);
    // Gives the freshly filled parts a frame to settle before they are animated.
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  // Takes the name by value because the task outlives the caller's reference. The transition
  // routine is owned here and is run only on success.
  Routine SendAndLeave(std::string sceneName, Routine transitionSequence) {
    if (co_await Api::SetUnitInfo()) QuestPartyScreen::PreTransitionSequence(sceneName, std::move(transitionSequence));
  }

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(View::QuestOutBattle::QuestSetUnitInfoParts, questSetUnitInfoParts);
  Ptr<QuestSetUnitInfoModel> model;  // none after a failed start
  TaskHandle sending;
};

SCENE("QuestSetUnitInfo", QuestSetUnitInfoController);

}  // namespace Varek::Controller::QuestOutBattle
