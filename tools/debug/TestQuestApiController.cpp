/*
 * Sends quest battle requests from named buttons and shows what comes back. A click goes to
 * OnClickApi, which finds the name in the operations table and runs that entry on this scene.
 * GetInfo goes through ShowInfo, which logs the stored members before it shows the answer.
 */
#include "engine/core/Log.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "tools/debug/BattleTester.h"

namespace Varek::Controller::Test {

using namespace Net::Http::QuestBattle;
using Model::QuestBattle::QuestBattleMemberModelRepository;

// The scene "TestQuestApi": the calls of a quest battle.
class TestQuestApiController : public BattleTester {
 public:
  void OnClickApi(const std::string& name) {
    // A name that isn't in the table does nothing.
    if (const auto* operation = Find(operations, name)) operation->run(*this);
  }

 private:
  struct Operation {
    std::string_view name;
    void (*run)(TestQuestApiController& tester);
  };
  // Has to match the number of entries in the definition below the class.
  static const Operation operations[6];

  void OnStart() override {
    SetUpButtons(operations, [this](const std::string& name) { OnClickApi(name); });
  }

  void ShowInfo(const QuestBattleGetInfoRes& answer) {
    // These members come from the repository and not from the answer, so the log tells what the
    // models hold for this side at that moment.
    for (const auto& member : QuestBattleMemberModelRepository::FindBySide(SideType::Lhs))
      Log::Debug("{}", LuskoCommon::Dump(*member));
    Show(answer);
  }

  // Sent as it is by ChangeAiMode; 1 unless the scene sets another value.
  AUTHORED(int, isAi, 1);
};

const TestQuestApiController::Operation TestQuestApiController::operations[] = {
    {"ChangeAiMode", [](auto& tester) { QuestBattleApi::ChangeAiMode(tester.isAi, tester.Showing()); }},
    {"GetCurrentDeckData", [](auto& tester) { QuestBattleApi::GetCurrentDeckData(tester.Showing()); }},
    {"GetInfo",
     [](auto& tester) {
       QuestBattleApi::GetInfo(Guarded(&tester, [&tester](const auto& answer) { tester.ShowInfo(answer); }));
     }},
    {"InitializeStage", [](auto& tester) { QuestBattleApi::InitializeStage(1, 1, 1, 1, tester.Showing()); }},
    {"ReloadDeck", [](auto& tester) { QuestBattleApi::ReloadDeck(tester.Showing()); }},
    {"FinalizeStageForUser",
     [](auto& tester) {
       // The first callback shows the answer, the second takes a list of errors.
       QuestBattleApi::FinalizeStageForUser(tester.Showing(),
                                            Guarded(&tester, [&tester](const std::vector<BriscResError>& errors) {
                                              // Only the first error is shown. An empty list
                                              // leaves the text as it was, and front() must not be
                                              // called on it.
                                              if (!errors.empty())
                                                tester.mainView->SetResultText(errors.front().Message());
                                            }));
     }},
};

DEVELOPER_SCENE("TestQuestApi", TestQuestApiController);

}  // namespace Varek::Controller::Test
