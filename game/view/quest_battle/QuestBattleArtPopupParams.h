#pragma once

namespace Varek::View::QuestBattle {

// For "ConfirmQuestArtPopup".
struct QuestBattleConfirmArtPopupParam {
  int artMstId{};
  bool isSameKindSummoned{}, isNowOnSummon{}, isOwnSummoned{};
  int currentSp{};
};

// For "QuestUsedSummonDetailPopup".
struct QuestBattleConfirmUsedArtPopupParam {
  int artMstId{};
  bool isOwn{};  // the art is the party's
  int usePlayerID{};
};

}  // namespace Varek::View::QuestBattle
