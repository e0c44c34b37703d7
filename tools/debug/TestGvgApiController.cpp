/*
 * Sends guild battle requests from named buttons and shows the answers as text. SetUpButtons gets
 * the operations table, and a click goes to OnClickApi, which finds the entry by its name and runs
 * it on this scene. Some entries pass Showing() as their callback, while others use a Guarded one
 * to pick out a part of the answer or to log more. The two table listings run as routines instead,
 * because they have to wait for a download before they read the rows.
 */
#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "game/model/gvg_battle/GvgBattleHandModels.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/mst/MstApi.h"
#include "game/net/user/UserApi.h"
#include "tools/debug/BattleTester.h"

namespace Varek::Controller::Test {

using namespace Net::Http::GvgBattle;
using Data::Mst::ArtMstRecord;
using Data::Mst::SkillMstRecord;
using LuskoCommon::Dump;
using Model::GvgBattle::GvgBattleUserArtModelRepository;
using Net::Http::Mst::MstApi;
using Net::Http::Mst::MstTable;
using Net::Http::User::UserApi;

static const LuskoCommon::DumpAttribute guildsOnly(valueType<GvgBattleGetInfoRes>, {"guild"});

// The scene "TestGvgApi": the calls of a guild battle.
class TestGvgApiController : public BattleTester {
 public:
  void OnClickApi(const std::string& name) {
    // A name that isn't in the table does nothing.
    if (const auto* operation = Find(operations, name)) operation->run(*this);
  }

 private:
  struct Operation {
    std::string_view name;
    // A plain function pointer, so the entries can't capture anything and get the scene as their
    // argument.
    void (*run)(TestGvgApiController& tester);
  };
  // Defined below the class, where the entries can use its complete set of members. The size has
  // to equal the number of entries there, or the two declarations don't agree.
  static const Operation operations[12];

  void OnStart() override {
    SetUpButtons(operations, [this](const std::string& name) { OnClickApi(name); });
  }

  // Downloads the table, and lists the beginning of what the device has then.
  template <class Record>
  Routine ShowMstList(MstTable table, size_t mostRows) {
    // The callback is a static of MstApi, so this empty one stays in place after the routine has
    // ended.
    MstApi::onFinishGetAllMst = [] {};
    MstApi::GetMstList(static_cast<int>(table), false);
    // Reading the rows before the connection is over would list what was there before the
    // download.
    co_await Until([] { return !MstApi::IsConnection(); });
    std::string text;
    const auto rows = Rdb::Instance().GetDataSync<Record>();
    // The smaller count wins: with a limit of 42 and 10 rows, 10 are dumped. An empty table gives
    // an empty text.
    for (size_t i = 0; i < std::min(rows.size(), mostRows); i++) text += Dump(rows[i]);
    mainView->SetResultText(text);
  }

  void ShowArts(const GvgBattleGetArtListRes& answer) {
    for (const auto& art : answer.userArt) {
      // Logs the model held under each id of the answer, beside the answer itself. An id without a
      // model is logged as "null" instead of being dereferenced.
      const auto model = GvgBattleUserArtModelRepository::FindById(art.artMstId);
      Log::Warning("{}", model ? Dump(*model) : "null");
    }
    Show(answer);
  }
};

const TestGvgApiController::Operation TestGvgApiController::operations[] = {
    {"GetUserData",
     [](auto& tester) {
       // The callback holds the scene by reference, so it must not run once the scene is gone.
       // Guarded is given the scene's address along with it.
       UserApi::GetUserData(Guarded(&tester, [&tester](const auto& answer) { tester.Show(answer.userData); }));
     }},
    {"ReloadDeck", [](auto& tester) { GvgBattleApi::ReloadDeck(tester.Showing()); }},
    {"ChangeDeckPlayer", [](auto& tester) { GvgBattleApi::ChangeDeckPlayer(139, tester.Showing()); }},
    {"GetArtList",
     [](auto& tester) {
       GvgBattleApi::GetArtList(Guarded(&tester, [&tester](const auto& answer) { tester.ShowArts(answer); }));
     }},
    {"SkillMstList",
     [](auto& tester) { tester.StartTask(tester.template ShowMstList<SkillMstRecord>(MstTable::SkillMst, 42)); }},
    {"GetDeckList", [](auto& tester) { GvgBattleApi::GetDeckList(tester.Showing()); }},
    {"ChangeAiMode", [](auto& tester) { GvgBattleApi::ChangeAiMode(true, tester.Showing()); }},
    {"GetBattleHistory",
     [](auto& tester) { GvgBattleApi::GetBattleHistory(static_cast<HistoryType>(1), 1, tester.Showing()); }},
    {"GetCurrentDeckData",
     [](auto& tester) {
       GvgBattleApi::GetCurrentDeckData(Guarded(&tester, [&tester](const auto& answer) { tester.Show(answer.card); }));
     }},
    {"ArtMstList",
     [](auto& tester) { tester.StartTask(tester.template ShowMstList<ArtMstRecord>(MstTable::ArtMst, 12)); }},
    {"GetInfo",
     [](auto& tester) {
       // The answer is ignored here. What appears is the general data held by
       // GvgBattleDataManager, which therefore has to be set by then, as the pointer is
       // dereferenced without a test.
       GvgBattleApi::GetInfo(Guarded(&tester, [&tester](const auto&) {
         tester.Show(*Data::GvgBattle::GvgBattleDataManager::Instance().gvgBattleGeneral);
       }));
     }},
    {"GetPartySequenceChangeMemberList",
     [](auto& tester) { GvgBattleApi::GetPartySequenceChangeMemberList(tester.Showing()); }},
};

DEVELOPER_SCENE("TestGvgApi", TestGvgApiController);

}  // namespace Varek::Controller::Test
