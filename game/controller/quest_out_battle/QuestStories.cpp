// The stories of QuestOutBattleControllerExtension around a battle, and its way from the battle to the result.
#include "game/config/ConfigRepository.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/option_setting/SwitchConfigValues.h"
#include "game/data/scenario/SelectStoryPlayModeValue.h"
#include "game/data/story/StoryConfigValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/novel/NovelInitialData.h"
#include "game/event_handler/quest_out_battle/QuestResultInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/model/common/Mapped.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/model/photo_editor/PhotoEditorDefineClass.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/view/common/popup/CommonSelectPopupView.h"
#include "game/view/common/popup/ScenarioChoicePopupView.h"

namespace Varek::ControllerExtension::QuestOutBattle {

using Selection = QuestUserStoredDataModelRepository;
using namespace Data::Story;

namespace {

const StoryConfigValue& StoryConfig() { return ConfigRepository::Get<StoryConfigValue>(); }

// Everything but Poem leads to the Scenario scene, None included, so callers sort out None
// beforehand.
SceneType SceneOf(QuestStoryType type) { return type == QuestStoryType::Poem ? SceneType::Poem : SceneType::Scenario; }

void PlayMovieThen(MovieResourceType type, int questStageMstId, BaseController::BackType backType, Callback<> next) {
  // The manager is given next for the time after the movie. It is called here only if no movie
  // plays, so the way onward is never lost.
  if (!MovieResourceManager::CheckPlayMovie(type, questStageMstId, next, false, backType)) next();
}

// As it is told to the job that has played. None after a failure.
RoutineOf<Ptr<QuestScenarioModel>> StoryOf(QuestViewType viewType, int questStageMstId) {
  const auto jobs = co_await QuestOutBattleControllerExtension::GetCharacterModelList();
  if (!jobs) co_return nullptr;
  const auto story = QuestScenarioModelFactory::Create(viewType, questStageMstId, *jobs);
  // The character comes from the stored selection, which therefore has to be right before this
  // runs; ResumeAfterRestartedBattle sets it for that reason.
  story->ChangeCharacter(Selection::Get().selectedCharacterDataId);
  co_return story;
}

bool SkipsKnownStories() { return StoredValueBase::GetValue<PoemSkipConfigValue>().isSkip; }

// A story that depends on what the player does is never left out.
bool SkipsStoryAfter(const QuestOutBattleControllerExtension::BattleEnd& end) {
  const int stage = end.questStageMstId;
  // An automatic lap skips known stories even if the player's setting does not.
  if (!SkipsKnownStories() && !end.isAutoLap) return false;
  const bool branches = stage == StoryConfig().bifurcationQuestStageInfo.questStageMstId ||
                        stage == StoryConfig().nightmareQuestStageInfo.questStageMstId;
  // The exception for the branching stages applies while ContentsBlockAutoQuest is available;
  // otherwise they are judged by their reward like the rest.
  if (branches && ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockAutoQuest)) return false;
  // In a continued quest the reward of the previous stage decides. If stage 205 has 204 before it,
  // 204 is asked about; if the result is 0 or less, 205 itself is.
  const int previous = LoadedConfig::GetContinueQuestPrevStageMstId(stage);
  return QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(previous > 0 ? previous : stage);
}

// True for the second answer.
RoutineOf<bool> Ask(QuestionPopupInfo question, bool isButtonBRed) {
  // Empty means not answered yet, which a plain bool could not tell from the first answer. The
  // buttons share the pointer, so a press remains valid even if this task is already gone.
  const auto isB = MakePtr<std::optional<bool>>();
  BaseController::Instance()->OnShowPopup(
      BaseController::ScenarioChoicePopup,
      ScenarioChoicePopupView::InitData{.description = LocalizationManager::Localize(question.questionText),
                                        .buttonActA = [isB] { *isB = false; },
                                        .buttonActB = [isB] { *isB = true; },
                                        .buttonTextA = LocalizationManager::Localize(question.buttonA.buttonText),
                                        .buttonTextB = LocalizationManager::Localize(question.buttonB.buttonText),
                                        .isButtonBRed = isButtonBRed});
  // The popup reports through its buttons only, so the task waits here until one of them has set a
  // value.
  co_await Until([&] { return isB->has_value(); });
  co_return **isB;
}

}  // namespace

// A novel goes before everything else: if the story index is listed with a novel index other than
// 0, the Novel scene opens and no movie is looked for. Otherwise the movie for the start of the
// quest comes first, then the scene.
void QuestOutBattleControllerExtension::OpenStory(QuestStoryType type, const StoryInitialPreData& data) {
  const auto novel = FirstWith(StoryConfig().novelStoryInfo, &NovelStoryInfo::scenarioStoryIndex, data.storyIndex);
  if (novel && novel->novelStoryIndex != 0)
    return Move(SceneType::Novel, NovelInitialData{novel->novelStoryIndex, data.questStageMstId, data.deckDataId});
  const auto movie = type == QuestStoryType::Poem ? MovieResourceType::beforeQuestStartPoem
                                                  : MovieResourceType::beforeQuestStartScenario;
  // Captures data by copy, since the movie ends long after the caller's object is gone.
  PlayMovieThen(movie, data.questStageMstId, BackType::Black, [=] { Move(SceneOf(type), data); });
}

// Looks for neither a novel nor a movie. The two post-battle transitions have dealt with the movie
// before they call this, and ExecQuestResultFromNavigatorTalk opens the story directly.
void QuestOutBattleControllerExtension::OpenStory(QuestStoryType type, const StoryInitialPostData& data) {
  Move(SceneOf(type), data);
}

void QuestOutBattleControllerExtension::TransitionToScenarioSceneWhenPreBattle(int storyIndex, int questStageMstId,
                                                                               int deckDataId, bool isTutorial) {
  OpenStory(QuestStoryType::Scenario, StoryInitialPreData{.storyIndex = storyIndex,
                                                          .questStageMstId = questStageMstId,
                                                          .deckDataId = deckDataId,
                                                          .isTutorial = isTutorial,
                                                          .storyNo = 1});
}

void QuestOutBattleControllerExtension::TransitionToPoemSceneWhenPreBattle(int storyIndex, int questStageMstId,
                                                                           int deckDataId) {
  OpenStory(
      QuestStoryType::Poem,
      StoryInitialPreData{.storyIndex = storyIndex, .questStageMstId = questStageMstId, .deckDataId = deckDataId});
}

void QuestOutBattleControllerExtension::TransitionToScenarioSceneWhenPostBattle(
    int storyIndex, int questDataId, int questStageMstId, BackType backType, PostTransitionScene postTransitionScene) {
  // The ending stage is told with its own view type, every other stage as Post. The struct is
  // complete before the movie starts, and the callback below keeps a copy of it.
  const StoryInitialPostData data{
      .questViewType = EndingQuest::IsEndingQuestStage10(questStageMstId) ? QuestViewType::Ending : QuestViewType::Post,
      .storyIndex = storyIndex,
      .questStageMstId = questStageMstId,
      .questDataId = questDataId,
      .storyNo = 1,
      .postTransitionScene = postTransitionScene};
  PlayMovieThen(MovieResourceType::beforeQuestEndScenario, questStageMstId, backType,
                [data] { OpenStory(QuestStoryType::Scenario, data); });
}

void QuestOutBattleControllerExtension::TransitionToPoemSceneWhenPostBattle(int storyIndex, int questDataId,
                                                                            int questStageMstId, BackType backType,
                                                                            PostTransitionScene postTransitionScene) {
  // Sets neither a view type nor a story number, unlike the scenario above, so both keep the
  // defaults of StoryInitialPostData.
  const StoryInitialPostData data{.storyIndex = storyIndex,
                                  .questStageMstId = questStageMstId,
                                  .questDataId = questDataId,
                                  .postTransitionScene = postTransitionScene};
  PlayMovieThen(MovieResourceType::beforeQuestEndPoem, questStageMstId, backType,
                [data] { OpenStory(QuestStoryType::Poem, data); });
}

std::vector<std::string> QuestOutBattleControllerExtension::GetQuestMovieList(int questStageMstId) {
  using enum MovieResourceType;
  // Only movies of these types are downloaded ahead for a stage, so a new type of story movie has
  // to be added here too.
  constexpr MovieResourceType ofStories[] = {beforeQuestStartPoem,   beforeQuestStartScenario, beforeQuestEndPoem,
                                             beforeQuestEndScenario, afterQuestStartScenario,  afterQuestEndScenario,
                                             afterQuestScenarioStory};
  std::vector<std::string> files;
  // A row counts if its value is the stage's id and its type is in the list. A resource named a1
  // then gives vuz/a1.zid.
  for (const auto& movie : Model::Mst::MovieResourceMstModelRepository::GetAll())
    if (movie->value == questStageMstId && std::ranges::count(ofStories, MovieResourceType(movie->type)))
      files.push_back("vuz/" + MovieResourceManager::GetResourceName(movie) + ".zid");
  return files;
}

Routine QuestOutBattleControllerExtension::DownloadQuestMovie(int questStageMstId) {
  const auto files = GetQuestMovieList(questStageMstId);
  // A stage without movies sends no request.
  if (!files.empty()) co_await ResourceFileDownloadManager::Instance().DownloadRequireList(files);
}

// Asks which branch the player wants and has the answer confirmed, as often as it takes. If both
// stories are 31 and 32, the second answer shows popup 1, and confirming it gives stories[1],
// which is 32; the first answer shows popup 2 and gives 31.
RoutineOf<QuestOutBattleControllerExtension::StoryChoice> QuestOutBattleControllerExtension::BifurcationStoryChoice(
    int questStageMstId, bool isScenario) {
  constexpr size_t question = 0, confirmationOfB = 1, confirmationOfA = 2;
  // A copy in the coroutine's own frame. The references below point into it and so stay valid over
  // the waits for the player.
  const BifurcationQuestStage branch = StoryConfig().bifurcationQuestStageInfo;
  const auto& stories = isScenario ? branch.bifurcationScenarioIndexList : branch.bifurcationPoemIndexList;
  const auto& popups = branch.questionPopupList;
  // Checks the sizes before the indices are used: two stories and three popups are needed. A stage
  // that does not branch, or a config that is too short, gives the default choice.
  if (questStageMstId != branch.questStageMstId || stories.size() < 2 || popups.size() <= confirmationOfA)
    co_return StoryChoice{};

  for (;;) {
    const bool isB = co_await Ask(popups[question], false);
    const auto& confirmation = popups[isB ? confirmationOfB : confirmationOfA];
    // The second button confirms. The first one leads back to the question, and nothing has been
    // stored or reported by then.
    if (!co_await Ask(confirmation, true)) continue;
    StoryChoice choice{.nextStoryIndex = stories[isB]};
    // Only a confirming button with a flag reports the mini tutorial. isFirstAnswer becomes true
    // only if this very call finished it, so a later answer is not taken for the first.
    if (confirmation.buttonB.buttonFlag != 0) choice.isFirstAnswer = co_await UpdateMiniTutorial(branch.minitutorialId);
    co_return choice;
  }
}

// Stage, wave and art must all match for the story to be forced. Otherwise the result is -1, the
// value by which OpenStoryAfterBattle recognises that the stage's own story is to be told.
int QuestOutBattleControllerExtension::GetStoryIndexByNightmare(int questStageMstId, int questWaveMstId, int artMstId) {
  const auto& nightmare = StoryConfig().nightmareQuestStageInfo;
  const bool isForced = questStageMstId == nightmare.questStageMstId && questWaveMstId == nightmare.questWaveMstId &&
                        std::ranges::count(nightmare.artMstIdList, artMstId);
  return isForced ? nightmare.forceScenarioStoryIndex : -1;
}

void QuestOutBattleControllerExtension::ShowSelectStoryPopup(Callback<> transitionAction, MaskType hideMaskType) {
  const auto choose = [&](QuestStoryType mode) {
    // Copies mode and transitionAction, since a button is pressed after this method has returned.
    // The mode is stored first so that it is already in place when the transition runs.
    return [=] {
      StoredValueBase::SetValue(Data::Scenario::SelectStoryPlayModeValue{.selectedPlayMode = mode});
      transitionAction();
    };
  };
  BaseController::Instance()->OnShowPopup(
      BaseController::CommonSelectPopupName,
      CommonSelectPopupView::InitData{
          .description = LocalizationManager::Localize(52811,
                                                       "このモノガタリは専用のデッキを使用します。\nシナリオまたは、ポ"
                                                       "エムどちらを再生するか\n選択してください。"),
          .firstSelectAct = choose(QuestStoryType::Scenario),
          .secondSelectAct = choose(QuestStoryType::Poem),
          .firstSelectItemText = LocalizationManager::Localize(52812, "シナリオ"),
          .secondSelectItemText = LocalizationManager::Localize(52813, "ポエム")});
  // The mask goes as soon as the popup has been asked for, not when the player has chosen.
  IEventMask::Instance()->Hide(hideMaskType);
}

// A report that fails leads home, and the task ends with its screen.
RoutineOf<bool> QuestOutBattleControllerExtension::UpdateMiniTutorial(int miniTutorialId) {
  const auto type = static_cast<MiniTutorialType>(miniTutorialId);
  // The cast accepts any number, so an empty name is what shows that the config holds an id the
  // enum does not know.
  if (NameOf(type).empty()) {
    Log::Error("BifurcationQuestStage.minitutorialIdの値がEnum定義されていません。");
    co_return false;
  }
  if (MiniTutorialControllerExtension::hasFinishMiniTutorial(type)) co_return false;
  // Shared with the callback, which may still come when this task has ended with its screen; a
  // reference to a local would then point nowhere.
  const auto isFinished = MakePtr<bool>(false);
  MiniTutorialControllerExtension::FinishMiniTutorialByType(type, [isFinished] { *isFinished = true; });
  co_await Until([&] { return *isFinished; });
  co_return true;
}

// The way in decides how much is made up for. A battle created normally goes on to its story, a
// restarted one first restores its data, and None is only logged and opens nothing.
void QuestOutBattleControllerExtension::TransitionFromQuestBattle(QuestStartType questStartType, BattleEnd end) {
  const bool isRestarted = questStartType == QuestStartType::RestartFromDisconnect;
  if (questStartType == QuestStartType::None) {
    Log::Warning("Error!! TransitionFromQuestBattle");
  } else if (questStartType == QuestStartType::CreateBattle) {
    StartTask(ExecQuestResultFromQusetBattle(end));
  } else if (isRestarted && !Selection::Get().isJoinQuestForReconnect) {
    StartTask(ResumeAfterRestartedBattle(end));
  } else {
    // Reached by the remaining start types and by a restarted battle that was joined for a
    // reconnect. They go straight to the result, without a story or a photo scene.
    TransitionToQuestResultScene(end.questDataId, end.questStageMstId);
  }
}

// The stand-by was not passed, so the stage's rows are missing or those of another stage, and the deck may have been
// chosen on another device. The server refuses the rows of an event that has closed meanwhile; its result is there.
Routine QuestOutBattleControllerExtension::ResumeAfterRestartedBattle(BattleEnd end) {
  // The answer is not looked at, so a refusal does not stop the way to the result. The rows are
  // fetched before ExecQuestResultFromQusetBattle asks about the first reward.
  co_await QuestOutBattleApi::GetStageData({end.questStageMstId}, {}, [](const auto&) {});
  const auto decks = co_await GetDeckModelList();
  // Without the decks the character for the story is unknown, so nothing is opened.
  if (!decks) co_return;
  for (const auto& deck : *decks) {
    // Decks of other kinds are passed over. Should there be several for quests, the last one in
    // the list remains selected.
    if (!deck->IsQuest()) continue;
    DeckModelRepository::SetLastSelectDeckDataId(deck->DeckDataId());
    Selection::SetSelectedCharacterDataId(deck->CharacterDataId());
  }
  // With this off, only the player's setting can skip the story, and the result does not open as
  // part of an automatic lap.
  end.isAutoLap = false;
  co_await ExecQuestResultFromQusetBattle(end);
}

// Tries the scenes in a fixed order: the story, then the photo editor, then the result, each only
// if the one before does not apply. If the story is skipped the photo editor is too, so a known
// stage that was won goes directly to the result. Takes end by value because it is needed after
// the waits.
Routine QuestOutBattleControllerExtension::ExecQuestResultFromQusetBattle(BattleEnd end) {
  const auto story = co_await StoryOf(QuestViewType::Post, end.questStageMstId);
  if (!story) co_return;
  // Reported before any scene is opened, since the task would not outlive the change of scene. An
  // id of 0 means there is nothing to report.
  if (end.updateMiniTutorialId != 0) co_await UpdateMiniTutorial(end.updateMiniTutorialId);

  const bool skips = SkipsStoryAfter(end);
  // A lost battle whose story is skipped goes back to the stage menu instead of the result, just
  // as the told story would lead there through PostTransitionScene.
  if (skips && end.failureType != FailureType::None)
    co_return BaseController::Instance()->OnTransitionSceneStart(SceneType::QuestStageMenu, LoadMode::Replace);
  if (!skips && OpenStoryAfterBattle(*story, end)) co_return;
  if (!skips && PhotoEditorDefineClass::canMovePhotoEditScene(end.questStageMstId))
    co_return TransitionToPhotoEventEditorScene(end.questDataId, end.questStageMstId, end.isAutoLap);
  TransitionToQuestResultScene(end.questDataId, end.questStageMstId, false, end.isAutoLap);
}

// False when the stage tells none.
bool QuestOutBattleControllerExtension::OpenStoryAfterBattle(const QuestScenarioModel& story, const BattleEnd& end) {
  const auto next = end.failureType == FailureType::ToScenarioScene ? PostTransitionScene::QuestStageMenu
                                                                    : PostTransitionScene::Result;
  if (story.QuestStoryType() == QuestStoryType::Poem) {
    TransitionToPoemSceneWhenPostBattle(story.PoemStoryIndex(), end.questDataId, end.questStageMstId, end.backType,
                                        next);
  } else if (story.QuestStoryType() == QuestStoryType::Scenario) {
    // A forced index replaces the stage's own story, but only for a scenario; a poem keeps its
    // index.
    const int index = end.forceScenarioStoryIndex == -1 ? story.ScenarioStoryIndex() : end.forceScenarioStoryIndex;
    TransitionToScenarioSceneWhenPostBattle(index, end.questDataId, end.questStageMstId, end.backType, next);
  }
  return story.QuestStoryType() != QuestStoryType::None;
}

Routine QuestOutBattleControllerExtension::ExecQuestResultFromQuestBattleSpaceStarwisps(int questStageMstId,
                                                                                        int questDataId) {
  const auto story = co_await StoryOf(QuestViewType::Post, questStageMstId);
  if (!story) co_return;
  // Simpler than SkipsStoryAfter: only the setting and the stage's own reward count, with no
  // regard to automatic laps, branching stages or continued quests.
  const bool skips =
      SkipsKnownStories() && QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(questStageMstId);
  // The story is tried only if it is not skipped. The end passed here names just the stage and the
  // quest; the rest keeps its defaults.
  if (skips || !OpenStoryAfterBattle(*story, {questStageMstId, questDataId}))
    TransitionToSpaceStarwispsResultScene(questStageMstId);
}

// Follows a talk, so a known story is not skipped here and no movie precedes it. The caller
// chooses the view type, which serves both to find the story and to open its scene.
Routine QuestOutBattleControllerExtension::ExecQuestResultFromNavigatorTalk(QuestViewType questViewType,
                                                                            int questStageMstId, int questDataId) {
  const auto story = co_await StoryOf(questViewType, questStageMstId);
  if (!story) co_return;
  const QuestStoryType type = story->QuestStoryType();
  // Has to come before OpenStory, which would take None for a scenario.
  if (type == QuestStoryType::None) co_return TransitionToQuestResultScene(questDataId, questStageMstId);
  const bool isPoem = type == QuestStoryType::Poem;
  OpenStory(type, StoryInitialPostData{.questViewType = questViewType,
                                       .storyIndex = isPoem ? story->PoemStoryIndex() : story->ScenarioStoryIndex(),
                                       .questStageMstId = questStageMstId,
                                       .questDataId = questDataId,
                                       .storyNo = isPoem ? 0 : 1});
}

void QuestOutBattleControllerExtension::TransitionToQuestResultScene(int questDataId, int questStageMstId,
                                                                     bool isFirstAnswer, bool isAutoLap) {
  // Stored before the move, so that the id is in place when the result scene starts.
  Selection::SetLastResultQuestDataId(questDataId);
  Move(SceneType::QuestResult, QuestResultInitialData{.questDataId = questDataId,
                                                      .questStageMstId = questStageMstId,
                                                      .isFirstAnswer = isFirstAnswer,
                                                      .isAutoLap = isAutoLap});
}

// Passes no questDataId and leaves the stored id of the last result alone; the result scene gets
// the character's id instead.
void QuestOutBattleControllerExtension::TransitionFromQuestTutorialBattle(int questStageMstId, int characterMstId) {
  Move(SceneType::QuestResult,
       QuestResultInitialData{.questStageMstId = questStageMstId, .characterMstId = characterMstId});
}

}  // namespace Varek::ControllerExtension::QuestOutBattle
