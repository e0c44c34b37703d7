#pragma once
#include "game/data/quest_out_battle/QuestStoryTypes.h"

namespace Varek::Net::Http::Config {
struct GetConfigRes;
struct GvgTournamentTimeTable;
struct MissionAdditionalColumnConfig;
}  // namespace Varek::Net::Http::Config

namespace Varek {
// The sections of the server's configuration are named without a prefix.
using namespace Net::Http::Config;
}  // namespace Varek

namespace Varek::Config {

// What the server decided about the game at the last login, or at the day's first visit to the home screen. A section
// is found by its record, those that are lists by the record of a row:
//
//   LoadedConfig::Get<ChatConfigValue>().messageListLength
//   for (const PigStageConfig& stage : LoadedConfig::All<PigStageConfig>()) …
//
// A section that the server left out, and each before the first login, is what its record's Missing() says, or else
// empty. References hold until it comes anew. Main thread only.
class LoadedConfig {
 public:
  static void SetLoadedConfig(GetConfigRes answer);
  static const GetConfigRes& Answer();  // the whole: firestoreConfig and vozFirestoreConfig have rows of one class

  template <class Section>
  static const Section& Get() {
    static const auto& missing = *new Section(Missing<Section>());
    const auto& section = Find<std::optional<Section>>();
    return section ? *section : missing;
  }
  template <class Row>
  static const std::vector<Row>& All() {
    return Find<std::vector<Row>>();
  }

  // The getters below are what is more than a field.

  static bool IsContainCDNServerConnectionMstTableIdList(int mstTable);
  static int ReflectorTimeout();  // seconds
  static bool IsSqlCipher();
  static bool IsReleaseDateVer59();
  static bool IsLowMemoryDevice();
  static bool IsReleaseReplay();
  // None for another event than the present one.
  static const GvgTournamentTimeTable* GetGvgTournamentTime(int eventId, int classNo);
  static const MissionAdditionalColumnConfig* GetMissionAdditionalColumnConfig(int missionMstId);

  // The stages before and after one whose battle goes on in the next; 0 when there is none.
  static int GetContinueQuestNextStageMstId(int questStageMst);
  static int GetContinueQuestPrevStageMstId(int questStageMst);

  // Whether the end of the battle fades to white, and whether the boss falls where the player's character stands. Both
  // are for the first in the party, when the stage's story is about this character.
  static bool IsWhiteFadeoutQuestStageMstId(int questStageMst, int characterMstId, int memberRank,
                                            int artQuestWaveMstId, int artMstId);
  static bool IsBossDestroyEffectPosMyCharacterQuestStageMstId(int questStageMst, int characterMstId, int memberRank);
  // The small tutorial that this art leads to in this wave, or 0.
  static int GetUpdateMiniTutorialQuestStage(int questWaveMstId, int artMstId);

  static bool IsHideRestartButtonQuestStage(int questStageMstId);
  static int GetFirstClearTransitionAreaMstId(int questStageMst);  // 0: nowhere else
  static bool IsFirstClearTransitionToMypage(int questStageMstId);
  static bool IsFirstClearTransitionToQuestMap(int stageMstId);
  static int GetFailureToResultDivideStoryNo(int questWaveMstId);  // 0: none

  static bool IsSelectStoryPlayMode(int stageId);
  // Of the story that the player sees or reads, as they chose; 0 when there is none.
  static int GetPlayStoryIndex(int stageId, Model::QuestOutBattle::QuestViewType questViewType);

  static bool IsVantorCollaborationSpecialEffectQuestStage(int questStageMstId);
  static bool IsVantorCollaborationFirstBossWave(int waveMstId);
  static bool IsTembrixStage(int stageMstId);
  static bool IsPhotoEventArea(int questAreaMstId);
  // The area before which players are warned that it gives away how others end.
  static std::optional<int> TryGetSelectionPart1SpoilerAreaMstId();

 private:
  template <class Section>
  static Section Missing() {
    if constexpr (requires { Section::Missing(); })
      return Section::Missing();
    else
      return {};
  }
  template <class T>
  static const T& Find() {
    return *static_cast<const T*>(Find(valueType<T>));
  }
  static const void* Find(const ValueType& type);
};

}  // namespace Varek::Config

namespace Varek {
using Config::LoadedConfig;
}  // namespace Varek
