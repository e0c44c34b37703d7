/*
 * Keeps the set of contents that are switched on, and the names to ask for them by. The
 * constructor fills the set from the bundled sample, a later Initialize replaces it as a whole,
 * and IsContentAvailable looks a name up in it.
 */
#pragma once
#include <optional>
#include <set>
#include <string>

#include "framework/common/KorvoSingleton.h"
#include "game/Varek.h"

namespace Quarn {

// Which contents of the game are switched on. The server says so with every login; until then, and when a login brings
// no table, assets/ContentsBlockerSample.json counts. Main thread only.
class ContentsBlocker : public KorvoSingleton<ContentsBlocker> {
 public:
  // The texts are the keys of the table and have to match it letter for letter, as the lookup
  // compares whole names. A key that the table lacks counts as off. Despite the word Block in many
  // constants, a switch that is on means that the content is available.
  static constexpr const char* ContentsBlockGachaLapBonusText = "GachaLapBonus";
  static constexpr const char* ContentsBlockGachaCountBonusText = "GachaCountBonus";
  static constexpr const char* ContentsBlockLimitBreakText = "LimitBreak";
  static constexpr const char* ContentsBlockQuillonCollaboText = "QuillonCollabo";
  // The constant and its key write the factor differently: 150 here is 1_5 in the table, and 200
  // below is 2_0.
  static constexpr const char* ContentsBlockCleanExpUp150Times = "CleanExpUp1_5Times";
  static constexpr const char* ContentsBlockCleanExpUp200Times = "CleanExpUp2_0Times";
  static constexpr const char* ContentsBlockBbsRepair = "BbsRepair";
  static constexpr const char* ContentsSupportSkill = "SupportSkill";
  static constexpr const char* ContentsBlockGuildShipCustomize = "GuildShipCustomize";
  static constexpr const char* ContentsBlockColosseumV2 = "ColosseumV2";
  static constexpr const char* StopUsingEnemySpineName = "StopUsing_EnemySpineName";
  static constexpr const char* AutoUseJobBook = "AutoUseJobBook";
  static constexpr const char* ContentsBlockEternalArt = "EternalArt";
  static constexpr const char* ContentsBlockGvgRecord = "GvgRecord";
  static constexpr const char* ContentsBlockGvgStreaming = "GvgStreaming";
  static constexpr const char* ContentsBlockGuildRecommendSearch = "GuildRecommendSearch";
  static constexpr const char* CleaningFreeIsLimitedTime = "CleaningFreeIsLimitedTime";
  static constexpr const char* ContentsBlockBattleDecoration = "BattleDecoratio";  // as the server writes it
  static constexpr const char* NewCharacterVisualChange = "NewCharacterVisualChange";
  static constexpr const char* ContentsBlockVozTournamentButton = "VozTournamentButton";
  static constexpr const char* ContentsBlockVozChatStampCanUseOwn = "VozChatStampCanUseOwn";
  static constexpr const char* ContentsBlockAutoQuest = "AutoQuest";
  static constexpr const char* ContentsBlockVozCrystalCanUse = "VozCrystalCanUse";
  static constexpr const char* ContentsBlockReduceESSupport = "ReduceES";
  static constexpr const char* ContentsBlockOpenQuestTypeFusion = "QuestTypeFusion";
  static constexpr const char* ContentsBlockZizozirStudio = "ZizozirStudio";
  static constexpr const char* ContentsBlockCharacterBoard = "CharacterBoard";
  static constexpr const char* ContentsBlockAddFusionCh5 = "AddFusionCh5";
  static constexpr const char* ContentsBlockAddSelectionPart8 = "AddSelection_Part8";
  static constexpr const char* ContentsBlockAddEnding = "AddEndingQuest";

  // The empty text selects the bundled sample, so questions have an answer before the first login.
  ContentsBlocker() { Initialize(""); }

  // A JSON object of switches by name. One that can't be read leaves every content off.
  void Initialize(std::string_view json);
  // Without a readable table the answer is false and each question logs an error.
  bool IsContentAvailable(std::string_view contentName) const;

 private:
  // None means that no table could be read, while an empty set is a readable table with everything
  // off. The transparent comparison lets a string_view be looked up without making a string of it.
  std::optional<std::set<std::string, std::less<>>> availableContents;
};

}  // namespace Quarn
