/*
 * Times the way of one story page from the tables to the view. StoreTables fills both tables
 * before the benchmarks; each iteration then looks up a page, fetches its localized lines, joins
 * the two and generates the words.
 */
#include "bench/WithTables.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/model/quest_out_battle/QuestStoryMstModels.h"
#include "game/view/scenario/ScenarioTextView.h"

// A page of 12 lines is read and laid out, with 3,000 pages and 36,000 texts stored.
using namespace Varek;
using namespace Varek::Data::Mst;

static constexpr int pageCount = 3'000, lineCount = 12;

static void StoreTables() {
  std::vector<VarekQuestStoryMstRecord> pages;
  std::vector<LocalizeServerMasterDataMstRecord> texts;
  for (int id = 1; id <= pageCount; id++) {
    // The zeros hold the places of the lines, two paragraphs of six. Their sum must equal
    // lineCount, as the benchmark expects that many texts for a page.
    pages.push_back({.questStoryMstId = id, .storyIndex = id, .storyNo = 1, .storyText = R"({
        "background": {"color": {"r": 0, "g": 0, "b": 0}, "position": []},
        "monologue": {"paragraphs": [{"lines": [0, 0, 0, 0, 0, 0]}, {"lines": [0, 0, 0, 0, 0, 0]}]}})"});
    // Multiplying by lineCount keeps the ids unique: page 1 has 12 to 23, page 2 begins at 24.
    for (int line = 0; line < lineCount; line++)
      texts.push_back({.id = id * lineCount + line,
                       .Key = fmt::format("MST/VarekQuestStoryMst/storyText/{}:{}", id, line),
                       .EN = fmt::format("On evening {} she lights <word_b>lamp {}</> by the road", id, line)});
  }
  Rdb::Instance().RegistrationDataAtLocalDB(pages);
  Rdb::Instance().RegistrationDataAtLocalDB(texts);
}

static void PageOf12Lines(benchmark::State& state) {
  const auto view = SceneObject::Create("page")->AddComponent<View::Scenario::ScenarioTextView>();
  int story = 0;
  for (auto _ : state) {
    // Goes through pages 1 to 3,000 in turn and then begins again, so neighbouring iterations read
    // different pages.
    const auto page = VarekQuestStoryMstModelRepository::GetByStoryIndexAndNo(story++ % pageCount + 1, 1);
    const auto lines = LocalizationManager::LocalizeScenarioWithReplaceEN(page->questStoryMstId).lines;
    if (lines.size() != lineCount) state.SkipWithError("Lines are missing");
    // Without this the words of earlier pages would still be in the view.
    view->Clear();
    view->GenerateWord(MonologueText::Read(page->storyText, lines).value(), false);
  }
}
BENCHMARK(PageOf12Lines)->Unit(benchmark::kMillisecond);

int main(int count, char** arguments) { RunWithTables(count, arguments, StoreTables); }
