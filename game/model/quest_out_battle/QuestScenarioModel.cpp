/*
 * Decides which story a stage tells at one moment, and under which index. The factory gathers the
 * stage's entries for that moment, and the model weighs them against the character chosen.
 * QuestStoryType makes the decision; the two index getters ask it first and then pick the column
 * to read. The choice can change through ChangeCharacter, and nothing is cached, so the next call
 * answers for the new character.
 */
#include "game/model/quest_out_battle/QuestScenarioModel.h"

#include "game/config/LoadedConfig.h"
#include "game/data/scenario/SelectStoryPlayModeValue.h"

namespace Varek::Model::QuestOutBattle {

namespace {

using Data::Mst::VarekQuestScenarioMstRecord;
using StoryType = QuestStoryType;

std::vector<VarekQuestScenarioMstModel> EntriesOf(QuestViewType viewType, int questStageMstId) {
  auto entries = VarekQuestScenarioMstModelRepository::GetByQuestStageMstId(questStageMstId);
  // Keeps the order of the rest, which matters because the model falls back on the first entry.
  std::erase_if(entries, [&](const auto& entry) { return entry.ViewType() != viewType; });
  return entries;
}

}  // namespace

void QuestScenarioModel::ChangeCharacter(int characterDataId) {
  if (characterDataId < 1) return;
  // The caller names a job by its data id, but entries are matched by the character's unique id,
  // so that is what is kept. A model made without jobs finds nothing here and stays as it is.
  const auto job = std::ranges::find(jobs, characterDataId, [](const auto& each) { return each->CharacterDataId(); });
  if (job != jobs.end()) selectedCharacterUniqueId = (*job)->CharacterUniqueId();
}

StoryType QuestScenarioModel::QuestStoryType() const {
  // Has to come first: the steps below read entries.front().
  if (!ExistScenario()) return StoryType::None;
  // Where the player may select the play mode, the stored selection overrules all entries.
  if (LoadedConfig::IsSelectStoryPlayMode(GetStageMstId()))
    return StoredValueBase::GetValue<Data::Scenario::SelectStoryPlayModeValue>().selectedPlayMode;
  // An entry for everybody decides only if it is a plain Scenario or Poem; with another type the
  // search goes on below.
  if (const Entry forced = GetForceScenarioMstModel()) {
    if (forced.ScenarioType() == QuestScenarioType::Scenario) return StoryType::Scenario;
    if (forced.ScenarioType() == QuestScenarioType::Poem) return StoryType::Poem;
  }
  if (const Entry own = GetQuestScenarioMstModelAsMatchCharacterUniqueId(selectedCharacterUniqueId))
    return GetQuestStoryTypeWhenMatchCharacter(own.ScenarioType());
  // Nobody's entry fits, so the first one tells what the others get. Say it is a CharacterMatch
  // for character 7 with otherQuestStoryIndex 12: character 7 gets a Scenario, character 3 a Poem
  // with index 12, and with 0 in place of 12 character 3 gets no story.
  const Entry& other = entries.front();
  return other->otherQuestStoryIndex < 1 ? StoryType::None
                                         : GetQuestStoryTypeWhenNotMatchCharacter(other.ScenarioType());
}

int QuestScenarioModel::ScenarioStoryIndex() const {
  return QuestStoryType() == StoryType::Scenario ? StoryIndex(&VarekQuestScenarioMstRecord::matchQuestStoryIndex) : 0;
}

int QuestScenarioModel::PoemStoryIndex() const {
  return QuestStoryType() == StoryType::Poem ? StoryIndex(&VarekQuestScenarioMstRecord::otherQuestStoryIndex) : 0;
}

// Needs at least one entry, which both callers ensure by asking QuestStoryType first. The argument
// names the column of the first entry to read when the chosen character has no entry; one who has
// an entry gets its matchQuestStoryIndex for either kind.
int QuestScenarioModel::StoryIndex(int VarekQuestScenarioMstRecord::* forOthers) const {
  const Entry& first = entries.front();
  if (LoadedConfig::IsSelectStoryPlayMode(GetStageMstId()))
    return LoadedConfig::GetPlayStoryIndex(GetStageMstId(), first.ViewType());
  const Entry own = GetQuestScenarioMstModelAsMatchCharacterUniqueId(selectedCharacterUniqueId);
  return own ? own->matchQuestStoryIndex : (*first).*forOthers;
}

QuestScenarioType QuestScenarioModel::GetQuestScenarioTypeWhenNotMatchCharacter() const {
  // Gives None also when all entries belong to the chosen character.
  const Entry other = GetQuestScenarioMstModelAsNotMatchCharacterUniqueId(selectedCharacterUniqueId);
  return other ? other.ScenarioType() : QuestScenarioType::None;
}

auto QuestScenarioModel::GetQuestScenarioMstModelAsMatchCharacterUniqueId(int characterUniqueId) const -> Entry {
  for (const Entry& entry : entries)
    if (entry->characterUniqueId == characterUniqueId) return entry;
  return {};
}

auto QuestScenarioModel::GetQuestScenarioMstModelAsNotMatchCharacterUniqueId(int characterUniqueId) const -> Entry {
  // An entry for everybody counts as another's here, unless the id asked for is 0.
  for (const Entry& entry : entries)
    if (entry->characterUniqueId != characterUniqueId) return entry;
  return {};
}

std::vector<CharacterMstModel> QuestScenarioModel::MatchCharacterMstModelList() const {
  std::vector<CharacterMstModel> characters;
  for (const Entry& entry : entries) {
    const auto masters = CharacterMstModelRepository::GetListByCharacterUniqueId(entry->characterUniqueId);
    // A character may have several masters, and the first stands for all. One without any is left
    // out, and one with two entries appears twice.
    if (!masters.empty()) characters.push_back(masters.front());
  }
  return characters;
}

std::string QuestScenarioModel::MatchCharacterText() const {
  std::string names;
  for (const auto& character : MatchCharacterMstModelList())
    names += (names.empty() ? "" : " / ") + character->characterUniqueName;
  return names;
}

StoryType QuestScenarioModel::GetQuestStoryTypeWhenMatchCharacter(QuestScenarioType type) {
  // CharacterMatch is the one type for which a match matters: Scenario for the character, Poem for
  // the others.
  return type == QuestScenarioType::CharacterMatch ? StoryType::Scenario : GetQuestStoryTypeWhenNotMatchCharacter(type);
}

StoryType QuestScenarioModel::GetQuestStoryTypeWhenNotMatchCharacter(QuestScenarioType type) {
  switch (type) {
    case QuestScenarioType::Scenario: return StoryType::Scenario;
    case QuestScenarioType::CharacterMatch:
    case QuestScenarioType::Poem:
    case QuestScenarioType::PoemCharacterMatch: return StoryType::Poem;
    case QuestScenarioType::None: break;
  }
  // Also reached by a number from the table that the enum doesn't list.
  return StoryType::None;
}

Ptr<QuestScenarioModel> QuestScenarioModelFactory::Create(QuestViewType viewType, int questStageMstId,
                                                          int characterUniqueId) {
  return MakePtr<QuestScenarioModel>(EntriesOf(viewType, questStageMstId), characterUniqueId);
}

Ptr<QuestScenarioModel> QuestScenarioModelFactory::Create(QuestViewType viewType, int questStageMstId,
                                                          const Ptr<CharacterModel>& job) {
  // Without a job the id is 0, the same as forceStoryCharacterUniqueId, so entries for everybody
  // then count as the chosen character's own.
  return Create(viewType, questStageMstId, job ? job->CharacterUniqueId() : 0);
}

Ptr<QuestScenarioModel> QuestScenarioModelFactory::Create(QuestViewType viewType, int questStageMstId,
                                                          QuestScenarioModel::Jobs jobs) {
  return MakePtr<QuestScenarioModel>(EntriesOf(viewType, questStageMstId), 0, std::move(jobs));
}

}  // namespace Varek::Model::QuestOutBattle
