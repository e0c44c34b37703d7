/*
 * Keeps the server's latest configuration answer and works out what the game asks of it.
 * SetLoadedConfig prepares an answer and then puts it in place of the old one as a whole. Get and
 * All reach a section by its type through Find, and the getters build on them, either by testing
 * an id against a section or by looking up a row. A lookup that finds no row gives 0 or null. Each
 * call reads the answer that is stored at that moment.
 */
#include "game/config/LoadedConfig.h"

#include "common/util/CollectionUtil.h"
#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/scenario/SelectStoryPlayModeValue.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/quest_out_battle/QuestScenarioModel.h"
#include "game/net/config/GetConfigRes.h"

namespace Varek::Config {

using namespace Model::QuestOutBattle;

namespace {

GetConfigRes& Loaded() {
  // Starts as a default answer, so the getters can run before the first SetLoadedConfig. It is
  // never freed and can still be read while other statics are destroyed at exit.
  static auto& answer = *new GetConfigRes;
  return answer;
}

// A word that stands in more than one of the five lists is kept once.
std::vector<std::string> Join(const NgWords& lists) {
  std::vector<std::string> words;
  for (const auto* list : {&lists.ngWords1, &lists.ngWords2, &lists.ngWords3, &lists.ngWords4, &lists.ngWords5})
    words.insert(words.end(), list->begin(), list->end());
  return Distinct(std::move(words), std::identity());
}

// Fills a joined list only while it is empty, so one that already has words stays as it is.
void JoinWords(GlobalNgWordConfig& section) {
  if (section.RegularExpressionNgWords.empty())
    section.RegularExpressionNgWords = Join(section.regularExpressionNgWords);
  if (section.KeywordNgWords.empty()) section.KeywordNgWords = Join(section.keywordNgWords);
}

// Checks the optional sections only: a list that is empty or was left out brings no warning.
void WarnOfMissingSections(const GetConfigRes& answer) {
  std::string missing;
  for (const Field& section : RecordTypeOf<GetConfigRes>())
    if (section.type->kind == Kind::Optional && section.type->Held(section.In(&answer)).count == 0)
      missing.append(missing.empty() ? "" : ", ").append(section.Name());
  if (!missing.empty()) Log::Warning("[config] The server left out, so that the defaults count: {}", missing);
}

// A value of the first row with that id; 0 when the list has none.
template <class Row>
int Lookup(int Row::* id, int value, int Row::* result) {
  // The caller picks both the field to search and the field to return, so one table can be read in
  // either direction.
  const Row* row = FindBy(LoadedConfig::All<Row>(), id, value);
  return row ? row->*result : 0;
}

template <class Section>
bool IsListed(int questStageMstId) {
  return Contains(LoadedConfig::Get<Section>().questStageMstIdList, questStageMstId);
}

// Some of a stage's directions are for the first in the party only, when its story is about this character.
bool IsOwnStory(QuestViewType viewType, int questStageMst, int characterMstId, int memberRank) {
  // Ranks of 1 and below pass; the second and later members stop here, before anything is looked
  // up.
  if (memberRank > 1) return false;
  // The story is created from the character's unique id, which only the master row knows. Without
  // that row there is no story of their own.
  const auto job = CharacterMstModelRepository::GetByCharacterMstId(characterMstId);
  if (!job) return false;
  const auto story = QuestScenarioModelFactory::Create(viewType, questStageMst, job->characterUniqueId);
  return story->IsMatchCharacter() || story->IsForceScenario();
}

}  // namespace

void LoadedConfig::SetLoadedConfig(GetConfigRes answer) {
  // Must come before the answer is stored, since readers get it as const and nobody joins the
  // lists later.
  if (answer.globalNgWordConfig) JoinWords(*answer.globalNgWordConfig);
  WarnOfMissingSections(answer);
  Loaded() = std::move(answer);
}

const GetConfigRes& LoadedConfig::Answer() { return Loaded(); }

const void* LoadedConfig::Find(const ValueType& type) {
  // Types are compared by address and the first match wins, so a second section of the same type
  // can't be reached this way.
  for (const Field& section : RecordTypeOf<GetConfigRes>())
    if (section.type == &type) return section.In(&Loaded());
  // Only a type that the record doesn't have gets here. A section that the server left out is
  // still found, as an empty optional, and Get then gives the default.
  throw std::logic_error("The server's configuration has no such section");
}

bool LoadedConfig::IsContainCDNServerConnectionMstTableIdList(int mstTable) {
  return Contains(Get<MstCdnConfig>().targetMstTableIdList, mstTable);
}

int LoadedConfig::ReflectorTimeout() {
  const int seconds = Get<ConnectionConfigRes>().reflectorTimeout;
  // Zero and negative values count as not set: 0 gives 30, while 5 stays 5.
  return seconds < 1 ? 30 : seconds;
}

bool LoadedConfig::IsSqlCipher() { return !Get<SqlCipherConfig>().disableSqlCipher; }

// True from that very moment on, as the comparison includes equality.
bool LoadedConfig::IsReleaseDateVer59() { return Get<SystemConfig>().releaseDateVer59 <= ServerTime::Now(); }

bool LoadedConfig::IsLowMemoryDevice() {
  const int threshold = Get<SystemConfig>().lowMemoryDeviceThreshold;
  Log::Debug("systemMemorySize:{}", Device::SystemMemoryMb());
  // A threshold below 1 is replaced by 1024 MB. The limit itself counts as low: with 1024, a
  // device with 1024 MB is low on memory and one with 1025 isn't.
  return Device::SystemMemoryMb() <= (threshold < 1 ? 1024 : threshold);
}

bool LoadedConfig::IsReleaseReplay() {
  return Get<ReleaseGvgReplayConfig>().isReleaseReplay &&
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord);
}

const GvgTournamentTimeTable* LoadedConfig::GetGvgTournamentTime(int eventId, int classNo) {
  const auto& tournament = Get<TournamentConfig>();
  if (eventId != tournament.tournamentEventId) return nullptr;
  // Points into the stored answer, so don't keep it beyond the next SetLoadedConfig. A class
  // without a row gives null too.
  return FindBy(tournament.gvgTournamentTimeTable, &GvgTournamentTimeTable::classNo, classNo);
}

const MissionAdditionalColumnConfig* LoadedConfig::GetMissionAdditionalColumnConfig(int missionMstId) {
  using Column = MissionAdditionalColumnConfig;
  return FindBy(All<Column>(), &Column::missionMstId, missionMstId);
}

int LoadedConfig::GetContinueQuestNextStageMstId(int questStageMst) {
  using Stage = ContinueQuestStageConfig;
  return Lookup(&Stage::questStageMstId, questStageMst, &Stage::continueQuestStageMstId);
}

int LoadedConfig::GetContinueQuestPrevStageMstId(int questStageMst) {
  using Stage = ContinueQuestStageConfig;
  // The same table as above, read backwards. If a row leads from stage 10 to 11, the next of 10 is
  // 11 and the previous of 11 is 10. When several stages lead to one, the first row counts.
  return Lookup(&Stage::continueQuestStageMstId, questStageMst, &Stage::questStageMstId);
}

bool LoadedConfig::IsWhiteFadeoutQuestStageMstId(int questStageMst, int characterMstId, int memberRank,
                                                 int artQuestWaveMstId, int artMstId) {
  if (!IsOwnStory(QuestViewType::Post, questStageMst, characterMstId, memberRank)) return false;
  // Needed although IsListed copes with a missing section: without this check, a mini tutorial
  // alone could still bring the fade.
  if (!Answer().whiteFadeoutQuestStageConfig) return false;
  return IsListed<WhiteFadeoutQuestStageConfig>(questStageMst) ||
         GetUpdateMiniTutorialQuestStage(artQuestWaveMstId, artMstId) != 0;
}

bool LoadedConfig::IsBossDestroyEffectPosMyCharacterQuestStageMstId(int questStageMst, int characterMstId,
                                                                    int memberRank) {
  // Asks about the story of the Pre view, where the white fade asks about the Post one, so the two
  // can differ for the same stage.
  return IsOwnStory(QuestViewType::Pre, questStageMst, characterMstId, memberRank) &&
         IsListed<BossDestroyEffectPosMyCharacterQuestStageConfig>(questStageMst);
}

int LoadedConfig::GetUpdateMiniTutorialQuestStage(int questWaveMstId, int artMstId) {
  // Wave and art must match in the same row. A wave may have several rows for different arts, and
  // the first that fits counts.
  for (const auto& wave : All<NightmareMiniTutorialQuestStageConfig>())
    if (wave.questWaveMstId == questWaveMstId && Contains(wave.questArtMstIdList, artMstId)) return wave.minitutorialId;
  return 0;
}

bool LoadedConfig::IsHideRestartButtonQuestStage(int questStageMstId) {
  return IsListed<HideRestartButtonQuestStageConfig>(questStageMstId);
}

int LoadedConfig::GetFirstClearTransitionAreaMstId(int questStageMst) {
  using Stage = FirstClearTransitonStageConfig;
  return Lookup(&Stage::questStageMstId, questStageMst, &Stage::questAreaMstId);
}

bool LoadedConfig::IsFirstClearTransitionToMypage(int questStageMstId) {
  // Stage 0 is refused even if the list contains it.
  return questStageMstId != 0 && IsListed<FirstClearTransitionToMypageConfig>(questStageMstId);
}

bool LoadedConfig::IsFirstClearTransitionToQuestMap(int stageMstId) {
  return IsListed<FirstClearTransitionToQuestMapConfig>(stageMstId);
}

int LoadedConfig::GetFailureToResultDivideStoryNo(int questWaveMstId) {
  using Wave = FailureToResultConfig;
  return Lookup(&Wave::questWaveMstId, questWaveMstId, &Wave::divideStoryNo);
}

static const SelectStoryPlayModeConfig* StoryChoiceOf(int stageId) {
  using Stage = SelectStoryPlayModeConfig;
  return FindBy(LoadedConfig::All<Stage>(), &Stage::targetStageMstId, stageId);
}

bool LoadedConfig::IsSelectStoryPlayMode(int stageId) { return StoryChoiceOf(stageId) != nullptr; }

int LoadedConfig::GetPlayStoryIndex(int stageId, QuestViewType questViewType) {
  const auto* stage = StoryChoiceOf(stageId);
  // The row has indices for Pre and Post only, so any other view type gives 0, as does a stage
  // without a row.
  if (!stage || (questViewType != QuestViewType::Pre && questViewType != QuestViewType::Post)) return 0;
  const auto& story = questViewType == QuestViewType::Pre ? stage->preStoryIndex : stage->postStoryIndex;
  const auto chosen = StoredValueBase::GetValue<Data::Scenario::SelectStoryPlayModeValue>().selectedPlayMode;
  const int index = chosen == QuestStoryType::Poem       ? story.poemStoryIndex
                    : chosen == QuestStoryType::Scenario ? story.scenarioStoryIndex
                                                         : 0;
  // A negative index becomes 0. With 2 for the poem and -1 for the scenario, a player who chose
  // Poem gets 2 and one who chose Scenario gets 0.
  return std::max(index, 0);
}

bool LoadedConfig::IsVantorCollaborationSpecialEffectQuestStage(int questStageMstId) {
  return Get<VantorCollaborationConfig>().specialEffectQuestStageMstId == questStageMstId;
}

bool LoadedConfig::IsVantorCollaborationFirstBossWave(int waveMstId) {
  return Get<VantorCollaborationConfig>().firstBossWaveMstId == waveMstId;
}

bool LoadedConfig::IsTembrixStage(int stageMstId) {
  return Contains(Get<QuestConfigValue>().tembrix.tembrixQuestStageMstIds, stageMstId);
}

bool LoadedConfig::IsPhotoEventArea(int questAreaMstId) {
  // Compares with a single id, so one area at a time can match.
  return Get<PhotoEventConfig>().photoEditorQuestAreaId == questAreaMstId;
}

std::optional<int> LoadedConfig::TryGetSelectionPart1SpoilerAreaMstId() {
  const auto& selection = Get<QuestConfigValue>().selectionPart1;
  // The section can be there without this part, and the caller then gets no value rather than an
  // id of 0.
  return selection ? std::optional(selection->dialogQuestAreaMstId) : std::nullopt;
}

}  // namespace Varek::Config
