/*
 * Works out what the museum offers of one arc: its characters, their chapters, the stories of a
 * chapter and a reading list. A chapter is passed around as a questAreaMstId: ChaptersOf collects
 * them, OpenChaptersOf keeps those with a won stage, and ReadingListOf walks these. StoriesOf and
 * ReadingListOf both draw on EntriesOf, so they agree on which scenarios a chapter has. The won
 * stages are taken over once, at construction, so a later win needs a new object.
 */
#include "game/model/museum/MuseumStories.h"

#include <algorithm>
#include <set>

#include "game/global/language/TextKey.h"
#include "game/model/quest_out_battle/QuestStoryMstModels.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

namespace Varek::Model::Museum {

using namespace QuestOutBattle;

namespace {

using Entries = std::vector<VarekQuestScenarioMstModel>;

constexpr size_t fewestChapters = 5;
constexpr int lastAreaNo = 5;
constexpr int withoutStories[] = {20, 22};  // in the arc Selection others tell theirs

// One before and one after the battle of each stage, in the stages' order.
Entries EntriesOf(int questAreaMstId) {
  Entries entries;
  for (const auto& stage : QuestStageMstModelRepository::GetByQuestAreaMstId(questAreaMstId)) {
    // Made anew for each stage: insert reports false for a view type already seen, so the first
    // scenario of a view type wins and later ones are dropped.
    std::set<QuestViewType> known;
    for (const auto& entry : VarekQuestScenarioMstModelRepository::GetByQuestStageMstId(stage->questStageMstId))
      if (known.insert(entry.ViewType()).second) entries.push_back(entry);
  }
  return entries;
}

// The name depends on the list as well as on the entry. A Post entry is always marked, but a Pre
// entry only when the Post entry of the same stage comes right after it in this list; alone, it
// keeps the bare stage name.
std::string NameAt(const Entries& entries, size_t place) {
  constexpr TextKey before{21375}, after{21376};
  const auto& entry = entries[place];
  const std::string name = QuestStageMstModelRepository::GetByQuestStageMstId(entry->questStageMstId)->name;
  if (entry.ViewType() == QuestViewType::Post) return name + " " + after();
  const bool hasPost = place + 1 < entries.size() && entries[place + 1]->questStageMstId == entry->questStageMstId &&
                       entries[place + 1].ViewType() == QuestViewType::Post;
  return hasPost && entry.ViewType() == QuestViewType::Pre ? name + " " + before() : name;
}

std::string PrefixOfOtherPoems() {
  constexpr TextKey otherPoem{21377};
  std::string prefix = otherPoem();
  // A text with an underscore brings its own separator: "A_" becomes "A ", while a plain "A" gets
  // a space appended.
  if (prefix.find('_') == std::string::npos) return prefix + " ";
  std::ranges::replace(prefix, '_', ' ');
  return prefix;
}

QuestScenarioType KindOf(QuestScenarioType type) {
  switch (type) {
    // A CharacterMatch entry counts as a plain story here, because StoriesOf lists its poem
    // separately.
    case QuestScenarioType::CharacterMatch:
    case QuestScenarioType::Scenario: return QuestScenarioType::Scenario;
    case QuestScenarioType::Poem: return QuestScenarioType::Poem;
    case QuestScenarioType::None:
    case QuestScenarioType::PoemCharacterMatch: break;
  }
  return QuestScenarioType::None;
}

}  // namespace

MuseumStories::MuseumStories(const VarekQuestMapMstModel& map, std::vector<int> wonQuestStageMstIds)
    : questMapMstId(map->questMapMstId),
      questMapGroupType(map.MapGroup()),
      wonQuestStageMstIds(std::move(wonQuestStageMstIds)) {}

std::vector<VarekQuestAreaGroupMstModel> MuseumStories::Characters() const {
  auto characters = VarekQuestAreaGroupMstModelRepository::GetListByQuestMapMstId(questMapMstId);
  std::erase_if(characters, [&](const auto& place) {
    // Area number 1 gives one row per character, the first chapter. OrBlank lets an area that
    // isn't in its table pass as not coming soon, where reading through none would fail.
    return place->questAreaNo != 1 ||
           VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(place->questAreaMstId).OrBlank().isComingSoon ||
           (questMapGroupType == QuestMapGroupType::Selection &&
            std::ranges::count(withoutStories, place->characterUniqueId));
  });
  return characters;
}

std::vector<int> MuseumStories::ChaptersOf(int characterUniqueId) const {
  using Places = VarekQuestAreaGroupMstModelRepository;
  std::vector<int> chapters;
  for (const auto& place : Places::GetByCharacterUniqueIdAndQuestMapMstId(characterUniqueId, questMapMstId))
    if (!std::ranges::count(chapters, place->questAreaMstId)) chapters.push_back(place->questAreaMstId);
  if (chapters.size() >= fewestChapters) return chapters;

  // The new places are filled with 0: chapters 7, 8, 9 become 7, 8, 9, 0, 0, and with a shared
  // area 30 the result is 7, 8, 9, 0, 30.
  chapters.resize(fewestChapters);
  for (const auto& place : Places::GetListByQuestMapMstId(questMapMstId)) {
    if (place->questAreaNo != lastAreaNo) continue;
    // When the character already has the shared area, the last place stays 0, so that no chapter
    // appears twice.
    if (!std::ranges::count(chapters, place->questAreaMstId)) chapters.back() = place->questAreaMstId;
    break;
  }
  return chapters;
}

std::vector<int> MuseumStories::OpenChaptersOf(int characterUniqueId) const {
  auto chapters = ChaptersOf(characterUniqueId);
  std::erase_if(chapters, [this](int area) {
    // none_of holds for an empty list, so an area without stages is dropped too. That removes the
    // 0 places, as long as no stage belongs to area 0.
    return std::ranges::none_of(QuestStageMstModelRepository::GetByQuestAreaMstId(area),
                                [this](const auto& stage) { return IsWon(stage->questStageMstId); });
  });
  return chapters;
}

std::vector<MuseumStories::Story> MuseumStories::StoriesOf(int questAreaMstId) const {
  std::vector<Story> stories;
  const Entries entries = EntriesOf(questAreaMstId);
  // Until the poems are appended below, stories[i] belongs to entries[i]. They go to the end, so
  // these indexes stay valid in the second loop.
  for (size_t i = 0; i < entries.size(); i++)
    stories.push_back({.name = NameAt(entries, i),
                       .type = KindOf(entries[i].ScenarioType()),
                       .storyIndex = entries[i]->matchQuestStoryIndex,
                       .questStageMstId = entries[i]->questStageMstId,
                       .questScenarioMstId = entries[i]->questScenarioMstId,
                       .isReached = IsWon(entries[i]->questStageMstId)});

  // Until it is reached, such a poem is named as the story in whose place it stands.
  Entries poems = entries;
  std::erase_if(poems, [](const auto& entry) { return entry.ScenarioType() != QuestScenarioType::CharacterMatch; });
  // i runs over all entries and place over the poems alone. Both lists have the same order, so the
  // next CharacterMatch entry is always poems[place], and the loop ends with the last of them.
  for (size_t i = 0, place = 0; place < poems.size(); i++) {
    if (entries[i].ScenarioType() != QuestScenarioType::CharacterMatch) continue;
    // Named among the poems only: a Pre entry whose Post entry isn't a CharacterMatch is marked as
    // before in the full list, but has the bare stage name here.
    const std::string name = NameAt(poems, place++);
    stories.push_back({.name = PrefixOfOtherPoems() + (stories[i].isReached ? name : stories[i].name),
                       .type = QuestScenarioType::Poem,
                       .storyIndex = entries[i]->otherQuestStoryIndex,
                       .questStageMstId = entries[i]->questStageMstId,
                       .isReached = stories[i].isReached});
  }
  return stories;
}

std::vector<int> MuseumStories::ReadingListOf(int characterUniqueId) const {
  std::vector<int> list;
  // One won stage opens a chapter, so the others in it may still be unwon and each entry is
  // checked again.
  for (const int area : OpenChaptersOf(characterUniqueId))
    for (const auto& entry : EntriesOf(area))
      if (IsWon(entry->questStageMstId)) list.push_back(entry->questScenarioMstId);
  return list;
}

bool MuseumStories::IsWon(int questStageMstId) const {
  return std::ranges::count(wonQuestStageMstIds, questStageMstId) > 0;
}

}  // namespace Varek::Model::Museum
