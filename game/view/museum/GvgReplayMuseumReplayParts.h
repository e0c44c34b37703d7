/*
 * Declares the page of kept guild battles: the list, its rows and the buttons of a row. Each row
 * and button keeps its own copy of the record, so none of them depends on the list's vector. A
 * click goes from the button straight to the event handler, with the ids that name the battle.
 * SetUI reads only what SetData has stored, so SetData comes first.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/data/museum/GvgFavoriteReplayDataRecord.h"
#include "game/event_handler/museum/MuseumEvents.h"
#include "game/view/gvg_out_battle/GvgMatchParts.h"

// Battles of guilds that the player keeps to watch them again.
namespace Varek::View::Museum {

using namespace EventHandler::Museum;

// A button of a row, which tells the screen whose row it is.
class MuseumReplayRowButton : public BaseButton<IMuseumGvgReplayEventHandler> {
 public:
  // Has to run before a click, because the Execute methods of the derived buttons read nothing but
  // this copy.
  void SetData(const GvgFavoriteReplayDataRecord& record) { gvgFavoriteReplayDataRecord = record; }

 protected:
  GvgFavoriteReplayDataRecord gvgFavoriteReplayDataRecord;
};

// Besides the two ids by which the other buttons name a record, this one also passes firestoreId
// and gvgGuildDataId.
class MuseumReplayButton : public MuseumReplayRowButton {
  void Execute(IMuseumGvgReplayEventHandler& controller) override {
    const auto& battle = gvgFavoriteReplayDataRecord;
    controller.OnMuseumGvgReplayButtonClicked(battle.battleNum, battle.gvgDataId, battle.firestoreId,
                                              battle.gvgGuildDataId);
  }
};

// Only reports the click; neither the record nor the row is removed here.
class MuseumFavoriteDataReleaseButton : public MuseumReplayRowButton {
  void Execute(IMuseumGvgReplayEventHandler& controller) override {
    controller.OnMuseumUnsetFavoriteReplayDataButtonClicked(gvgFavoriteReplayDataRecord.battleNum,
                                                            gvgFavoriteReplayDataRecord.gvgDataId);
  }
};

// Passes no new label, since none is known here.
class MuseumFavoriteReplayRenameButton : public MuseumReplayRowButton {
  void Execute(IMuseumGvgReplayEventHandler& controller) override {
    controller.OnMuseumFavoriteReplayDataLabelRenameButtonClicked(gvgFavoriteReplayDataRecord.battleNum,
                                                                  gvgFavoriteReplayDataRecord.gvgDataId);
  }
};

// One kept battle. A changed record needs both calls, as SetData alone leaves the texts and the
// buttons with the old one.
class GvgReplayMuseumReplayParts : public Component {
 public:
  void SetData(const GvgFavoriteReplayDataRecord& record) { gvgFavoriteReplayDataRecord = record; }
  void SetUI();
  // "   19:30～20:00", on the player's clock; empty for a time that isn't in the timetable any more.
  static std::string GetGvgTimeText(int battleNum);

 private:
  WIRED(Text, replayDataCreatedTimeValueText);
  WIRED(Text, gvgFavoriteReplayDataNameText);
  WIRED(GvgOpponentView, gvgAffiliationGuild);
  WIRED(GvgOpponentView, gvgEnemyGuild);
  WIRED(GvgOutcomeView, outcome);
  WIRED(MuseumReplayButton, replayButton);
  WIRED(MuseumFavoriteReplayRenameButton, renameButton);
  WIRED(MuseumFavoriteDataReleaseButton, releaseButton);

  GvgFavoriteReplayDataRecord gvgFavoriteReplayDataRecord;
};

// The list with its count, such as "3" beside "/ 10", and a text that shows only when there are no
// records.
class MuseumGvgReplayView : public Component {
 public:
  void SetData(std::vector<GvgFavoriteReplayDataRecord> records, int maxNum);
  void SetUI();

 private:
  WIRED(ScrollView, GvgReplayContens);
  WIRED_TEMPLATE(GvgReplayMuseumReplayParts, gvgReplayPartsPrefab);
  WIRED(Text, noneLogText);
  WIRED(Text, numberOfRegistrationsValueText);
  WIRED(Text, numberOfRegistrationsMaxValueText);

  std::vector<GvgFavoriteReplayDataRecord> gvgFavoriteReplayDataRecord;
  // Only printed as the upper limit; the list isn't cut down to it.
  int favoriteMaxNum{};
};

}  // namespace Varek::View::Museum

namespace Varek {
using View::Museum::GvgReplayMuseumReplayParts;
using View::Museum::MuseumGvgReplayView;
}  // namespace Varek
