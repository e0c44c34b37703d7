/*
 * Fills the list of kept guild battles and each row in it. The view has to be given its records
 * and the limit first; its SetUI then makes one row per record. A row gets its record before its
 * own SetUI writes the date, the guilds and the result, and hands the same record on to its three
 * buttons.
 */
#include "game/view/museum/GvgReplayMuseumReplayParts.h"

#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Museum {

std::string GvgReplayMuseumReplayParts::GetGvgTimeText(int battleNum) {
  // The last two digits, counted from 1, choose the slot: a battleNum of 2103 asks for index 2.
  const auto slot = ConfigRepository::Get<Config::GvgConfigModel>().GetGvgTimetable(battleNum % 100 - 1);
  if (slot.battleStartTime == DateTime()) return {};
  const auto label = [](DateTime japanTime) { return ServerTime::GetConvertTimeFromJst(japanTime).ToString("HH:mm"); };
  // The added second lets an end kept as 19:59:59 read 20:00.
  return "   " + label(slot.battleStartTime) + "～" + label(slot.battleEndTime.AddSeconds(1));
}

void GvgReplayMuseumReplayParts::SetUI() {
  const auto& battle = gvgFavoriteReplayDataRecord;
  replayDataCreatedTimeValueText->SetText(ServerTime::GetConvertTimeFromJst(battle.createdTime).ToString("yyyy/MM/dd") +
                                          GetGvgTimeText(battle.battleNum));
  gvgFavoriteReplayDataNameText->SetText(WithoutEffect(battle.label));
  gvgAffiliationGuild->Show(battle.gvgGuildDataId, battle.gvgGuildName, battle.gvgGuildCountryCode);
  gvgEnemyGuild->Show(battle.gvgEnemyGuildDataId, battle.gvgEnemyGuildName, battle.gvgEnemyGuildCountryCode);

  enum Result { ResultLose, ResultWin, ResultDraw };
  outcome->Hide();
  // The outcome was hidden just before, so a result outside 0 to 2 shows none. A draw passes false
  // twice, being neither a win nor a loss.
  if (battle.result >= ResultLose && battle.result <= ResultDraw)
    outcome->Show(battle.result == ResultWin, battle.result == ResultLose);
  for (const Ref<MuseumReplayRowButton>& button :
       {Ref<MuseumReplayRowButton>(replayButton), Ref<MuseumReplayRowButton>(renameButton),
        Ref<MuseumReplayRowButton>(releaseButton)})
    button->SetData(battle);
}

void MuseumGvgReplayView::SetData(std::vector<GvgFavoriteReplayDataRecord> records, int maxNum) {
  gvgFavoriteReplayDataRecord = std::move(records);
  favoriteMaxNum = maxNum;
}

void MuseumGvgReplayView::SetUI() {
  numberOfRegistrationsMaxValueText->SetText("/ " + std::to_string(favoriteMaxNum));
  numberOfRegistrationsValueText->SetText(std::to_string(gvgFavoriteReplayDataRecord.size()));
  // Rows are added and none is removed, so a second call would list the records again.
  for (const auto& record : gvgFavoriteReplayDataRecord) {
    const auto row = AddCopy<GvgReplayMuseumReplayParts>(gvgReplayPartsPrefab, GvgReplayContens->Content().Get());
    row->SetData(record);
    row->SetUI();
  }
  noneLogText->GetObject().SetActive(gvgFavoriteReplayDataRecord.empty());
}

}  // namespace Varek::View::Museum
