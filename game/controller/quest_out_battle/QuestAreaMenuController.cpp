/*
 * Runs the map screen of one story arc, from loading its data to the effects and movies that
 * follow. OnCreate picks background and movies from the stored selection, then OnStart hands a map
 * id to ShowMap, which starts StartUp as a task that can be stopped. StartUp loads the model,
 * fills the views, plays the transition and passes control to one of two productions, chosen by
 * the arc. A change of level goes through ShowMap again, while a finished movie comes back through
 * Reopen to a new screen. Handlers and routines share the loaded model and the stored selection.
 */
#include "game/controller/quest_out_battle/QuestAreaMenuController.h"

#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/quest_out_battle/IQuestOutBattleSoundConfig.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/view/quest_out_battle/party/QuestUnitConfirmPopup.h"

namespace Varek::Controller::QuestOutBattle {
namespace {

using Selection = QuestUserStoredDataModelRepository;
using Movies = Model::Mst::MovieResourceMstModelRepository;

// All in seconds. noticeDelay serves both the notice popup and the effect for a new story, so
// changing it shifts both.
constexpr float noticeDelay = 1, forcedReleaseDelay = 0.7f, tutorialEntranceSeconds = 2.5f, noiseOpeningSeconds = 3;
constexpr int fusionBgmIndex = 2, selectionBgmIndex = 3;

// After a movie, when this screen is gone. The new map takes the place of both in the history.
void Reopen() {
  // The order matters, since each step looks at the last entry alone. With the area menu and then
  // the movie at the end of the history, the movie goes first and then the menu. The other way
  // round, the menu would stay behind.
  for (const SceneType left : {SceneType::TutorialMovie, SceneType::QuestAreaMenu})
    if (const auto& history = BaseController::queueDatas(); !history.empty() && history.back().scene == NameOf(left))
      BaseController::RemoveCurrentQueueData();
  QuestOutBattleControllerExtension::TransitionToQuestAreaMenuScene();
}

Model::Mst::MovieResourceMstModel IntroductionOf(int questMapMstId) {
  const auto movies = Movies::GetWhere([=](const auto& row) {
    return MovieResourceType(row.type) == MovieResourceType::questIntroductionMovie && row.value == questMapMstId;
  });
  // Without a matching row the result is an empty model, which the caller tests before playing.
  // With several rows the first one wins.
  return movies.empty() ? Model::Mst::MovieResourceMstModel() : movies.front();
}

// The first visit to a late arc changes the music of all menus.
void ChangeBgmOnce(MiniTutorialType occasion, int bgmCommonIndex) {
  MiniTutorialControllerExtension::SetupMiniTutorialWithoutConversation(occasion, [bgmCommonIndex] {
    // The setting is read whole, changed in one field and written back, so its other values
    // survive. PlayCommon takes no index and therefore has to come after the save.
    auto setting = BgmCommonConfigValue::GetBgmCommonConfigValue();
    setting.bgmCommonIndex = bgmCommonIndex;
    BgmCommonConfigValue::SetBgmCommonConfigValue(setting);
    BgmManager::PlayCommon();
  });
}

}  // namespace

SCENE("QuestAreaMenu", QuestAreaMenuController);

void QuestAreaMenuController::OnCreate() {
  SetViewBackType(GetQuestBackgroundType());
  // Real and Fusion name their movies here. For the other arcs both patterns keep their initial
  // value.
  if (ViewBackType() == BackType::QuestReal) {
    introductionMoviePattern = MoviePattern::QuestRealIntroductionMovie;
    noticeMoviePattern = MoviePattern::QuestResultReal0410Movie;
  } else if (ViewBackType() == BackType::QuestFusion) {
    introductionMoviePattern = MoviePattern::QuestFusionIntroductionMovie;
    noticeMoviePattern = MoviePattern::YugouEndMovie;
  }
  BaseQuestOutBattleController::OnCreate();
  tutorialControllerExtension->tutorialMaskPartsParent = frontSpriteParts;
  // The list works with this screen's own tutorial extension and chapter effect. They are handed
  // over here, before StartUp calls Initialize on the list.
  questAreaMenuList->tutorialControllerExtension = tutorialControllerExtension;
  questAreaMenuList->effectQuestNewChapter = effectQuestNewChapter;
}

void QuestAreaMenuController::Initialize(const BaseInitialData& data) {
  // Without initial data of this type the popup flag stays false.
  const auto* initial = data.As<InitialData>();
  if (!initial) return;
  doOpenNoticePopup = initial->doOpenNoticePopup;
  UpdateCurrentInitialData(InitialData{.doOpenNoticePopup = doOpenNoticePopup});
}

void QuestAreaMenuController::OnStart() {
  if (ViewBackType() == BackType::QuestFusion) ChangeBgmOnce(MiniTutorialType::BgmChangeFusion, fusionBgmIndex);
  if (ViewBackType() == BackType::QuestSelection)
    ChangeBgmOnce(MiniTutorialType::BgmChangeSelection, selectionBgmIndex);
  IEventMask::Instance()->Show(MaskType::Transition);
  Selection::SetQuestMapType(QuestMapType::Normal);  // a link knows nothing of an event before it
  // The lookup reads the map type set just above. With an event's type still stored, it would
  // search among the event maps or fall back to the story's first map.
  ShowMap(GetLocalVarekQuestMapMstModel()->questMapMstId);
}

void QuestAreaMenuController::ShowMap(int questMapMstId) {
  // A start-up still waiting for its fetch could otherwise finish after the new one and put the
  // former level's map back on the screen.
  startUp.Stop();
  startUp = StartTask(StartUp(questMapMstId));
}

Routine QuestAreaMenuController::StartUp(int questMapMstId) {
  const auto map = co_await InitializeModel(questMapMstId);
  // A failed fetch ends the start-up here, before any view is touched; a map shown earlier stays
  // with its model.
  if (!map) co_return;
  // Stored before anything else, because IsTutorial and both productions read the member.
  questAreaMenuModel = map;
  SelectionSpoiler::UpdateSelectionSpoilerValue(*map);
  questAreaMenuList->Initialize(*map);
  questMapMenuHeading->SetQuestMapTitleView(*map);
  InitializeQuestHeader();
  co_await EndOfFrame();
  StartTransitionInAnimation();
  // The tutorial brings the characters in with its own effect; otherwise they are switched on at
  // once.
  if (IsTutorial())
    co_await ExecuteIntroductionTutorial();
  else
    questAreaMenuList->SwitchQuestCharacter(true);
  const bool isTournament = map->varekQuestMapMstModel.MapGroup() == QuestMapGroupType::Selection;
  // The production is awaited, not started as its own task, so it belongs to startUp and ends when
  // ShowMap stops that.
  co_await (isTournament ? SelectionAreaProduction(questMapMstId) : AreaProduction(questMapMstId));
}

RoutineOf<Ptr<QuestAreaMenuModel>> QuestAreaMenuController::InitializeModel(int questMapMstId) {
  const auto user = co_await extension->GetUserModel();
  if (!user) co_return nullptr;
  const auto fetched = co_await extension->GetAreaDataModelList(questMapMstId);
  if (!fetched) co_return nullptr;
  auto map = QuestAreaMenuModelFactory::Create(questMapMstId, *fetched, user);
  // Comes after both fetches, so a failed load leaves the local group unchanged.
  extension->SetLocalMapGroupType(map->varekQuestMapMstModel.MapGroup());
  co_return map;
}

RoutineOf<std::optional<QuestLibraryModel>> QuestAreaMenuController::InitializeMapModel(
    QuestMapGroupType doReleaseEffectMapGroupType) {
  const auto maps = co_await QuestOutBattleControllerExtension::GetMapModelList(doReleaseEffectMapGroupType);
  // Nothing is returned for a failed fetch alone; an empty list of maps still gives a model.
  if (!maps) co_return std::nullopt;
  co_return QuestLibraryModel{*maps};
}

Routine QuestAreaMenuController::ExecuteIntroductionTutorial() {
  questAreaMenuList->ExcuteTutorialCharacterEffect(*questAreaMenuModel);
  co_await Seconds(tutorialEntranceSeconds);
  questAreaMenuList->ExcuteTutorialConversation();
}

bool QuestAreaMenuController::PlayIntroductionMovie(int questMapMstId) {
  // True means that a movie is taking over and the caller must stop. The model's flag is tested
  // first, so CheckPlayMovie isn't asked when the introduction isn't due.
  return questAreaMenuModel->questAreaMovieDataModel.canShowIntroductionMovie &&
         MovieResourceManager::CheckPlayMovie(MovieResourceType::questIntroductionMovie, questMapMstId, Reopen);
}

// One thing a visit.
Routine QuestAreaMenuController::AreaProduction(int questMapMstId) {
  // The order of the tests is the priority: introduction, notice movie, notice popup, new story,
  // new area, finished story release, forced area effect. If a new story and a new area are both
  // due, the story is played and the area is left for another visit.
  const auto map = questAreaMenuModel;
  if (PlayIntroductionMovie(questMapMstId)) co_return;
  if (map->doNoticeMovie &&
      MovieResourceManager::CheckPlayMovie(MovieResourceType::questNoticeMovie, questMapMstId, Reopen))
    co_return;
  if (doOpenNoticePopup) {
    questAreaMenuList->ShowReleasedAreas(*map);
    co_await OpenNoticePopup();
  } else if (map->doMapReleseEffect) {
    // The mask lasts to the end of this branch, so it covers the delay and the start of the
    // effect. When the effect has ended, OnFinishNewRelease leads on to the library.
    const EventMaskCanvasScope mask(MaskType::Refector, true);  // who left now would never see it
    co_await Seconds(noticeDelay);
    effectQuestNewStory->OnSetQuestNewOpenEffect(QuestAreaMenuEffectViewType::Story);
    SoundManager::Instance()->Play(
        DefaultContainer::Resolve<Config::QuestOutBattle::IQuestOutBattleSoundConfig>()->SeQuestAreaMenuMapRelease());
  } else if (map->doAreaReleseEffect) {
    Log::Debug("前の章の番号：{}", map->GetLastAreaNo());
    AreaReleseEffectStart();
  } else if (map->DoneMapReleaseEffect()) {
    EndMapRelease();
  } else if (map->DoForceAreaReleaseEffect()) {
    co_await ForceAreaReleaseEffectStart();
    // Follows the effect. A start-up stopped during the 0.7 second wait doesn't get here, so the
    // areas aren't recorded as known without their effect.
    map->UpdateKnownAreaData();
  }
}

void QuestAreaMenuController::AreaReleseEffectStart() {
  const auto& map = *questAreaMenuModel;
  const int areaNo = map.NewReachedAreaNo();
  questAreaMenuList->SetQuestAreaLineAnimationView(map, map.GetAreaReleseEffectOrderNoList(), areaNo,
                                                   map.CanDisplayNewAreaReleasePopup(areaNo));
}

Routine QuestAreaMenuController::ForceAreaReleaseEffectStart() {
  questAreaMenuList->ScrollToColumn(questAreaMenuModel->GetLastNormalQuestOrderNo());
  // Keeps the effect from starting at the same moment as the scroll to the last normal quest's
  // column.
  co_await Seconds(forcedReleaseDelay);
  effectQuestNewChapter->OnSetQuestNewOpenEffect(QuestAreaMenuEffectViewType::Chapter);
}

Routine QuestAreaMenuController::SelectionAreaProduction(int questMapMstId) {
  // Unlike AreaProduction, the steps here follow one another: defeats, ending button, areas under
  // noise. One visit can show several of them, and the chain at the end then picks at most one
  // more.
  const auto map = questAreaMenuModel;
  if (PlayIntroductionMovie(questMapMstId)) co_return;
  // The defeats are left out when the last area has already been spoilered.
  if (map->doAreaReleseEffect && !SelectionSpoiler::IsSelectionAreaSpoilered(map->GetLastAreaNo())) {
    const EventMaskCanvasScope mask(MaskType::Refector, true);
    co_await questAreaMenuList->PlaySelectionLoseAnimation(map->GetSelectionAreaReleseEffectOrderNoList(),
                                                           map->GetLastAreaNo());
  }
  if (map->IsOpenEndingQuest() && map->DoneMapReleaseEffect()) {
    questAreaMenuList->PlaySelectionEndingButtonAnimation();
    co_await DisplayNewAreaReleasePopup();
  }
  // Comes after the defeats, so the areas don't look released while that animation is still
  // running.
  questAreaMenuList->ShowReleasedAreas(*map);
  co_await OpenAreasUnderNoise();
  // A notice movie named by its own id goes before the area's movie. With 7 and 12 the result is
  // 7; with 0 and 12 it is 12.
  const int movie =
      map->doNoticeMovieMstId >= 1 ? map->doNoticeMovieMstId : map->questAreaMovieDataModel.movieResourceMstId;
  // The mask goes up only if the movie really starts. If it doesn't, the popup or the end of the
  // release gets its turn.
  if (map->doNoticeMovie &&
      MovieResourceManager::PlayMovieByMovieResourceId(MovieResourceType::serverDirect, 0, movie, Reopen))
    IEventMask::Instance()->Show(MaskType::Refector);
  else if (doOpenNoticePopup)
    co_await OpenNoticePopup();
  else if (map->DoneMapReleaseEffect())
    EndMapRelease();
}

Routine QuestAreaMenuController::OpenAreasUnderNoise() {
  // Noted before the test below, so the ids are recorded even on a visit that skips the effect.
  const auto gone = SelectionSpoiler::NoteGoneNoise(questAreaMenuList->GetSelectionClearedNeedEffectNoiseIdList());
  // The test for an empty list also protects the max below, which is undefined for an empty range.
  // After a finished map release the effect is skipped, so the chapter effect of the ending quest
  // isn't followed by a second one.
  if (gone.empty() || questAreaMenuModel->DoneMapReleaseEffect()) co_return;
  // One button gets the effect even if several noises went at once: of the ids 3 and 5, it is 5.
  questAreaMenuList->SetReleaseButtonEffectId(std::ranges::max(gone), *questAreaMenuModel);
  {
    // The inner block drops the mask before the chapter effect, whose wait has no fixed length.
    const EventMaskCanvasScope mask(MaskType::Refector, true);
    co_await Seconds(noiseOpeningSeconds);
  }
  co_await DisplayNewAreaReleasePopup();
}

Routine QuestAreaMenuController::DisplayNewAreaReleasePopup() {
  // Set before the effect starts. Set afterwards, it could overwrite an end already reported, and
  // the wait below would go on forever.
  isNewChapterShown = true;
  effectQuestNewChapter->OnSetQuestNewOpenEffect(QuestAreaMenuEffectViewType::Chapter);
  co_await Until([this] { return !isNewChapterShown; });
}

void QuestAreaMenuController::OnFinishNewRelease(QuestAreaMenuEffectViewType viewType) {
  // The end of a chapter effect just releases the wait in DisplayNewAreaReleasePopup. When that
  // effect was started elsewhere, clearing the flag changes nothing.
  if (viewType == QuestAreaMenuEffectViewType::Chapter) {
    isNewChapterShown = false;
    return;
  }
  IEventMask::Instance()->Show(MaskType::Scene);
  extension->TransitionToQuestLibraryMenuSceneWithReleseEffect(GetLocalVarekQuestMapMstModel()->questMapMstId);
}

Routine QuestAreaMenuController::OpenNoticePopup() {
  co_await Seconds(noticeDelay);
  OnShowPopup(QuestOutBattleDefine::popupNameQuestNoticePopup);
}

void QuestAreaMenuController::EndMapRelease() {
  Selection::ResetNewReleaseMapGroupType();
  questAreaMenuModel->UpdateKnownAreaData();
}

void QuestAreaMenuController::OnClickSelectAreaButton(int questAreaMstId, int characterOrderNo,
                                                      QuestAreaStatus areaStatus) {
  // An id below 1 or a disabled area is ignored without a message.
  if (questAreaMstId <= 0 || areaStatus == QuestAreaStatus::Disable) return;
  if (!SelectionSpoiler::NeedsQuestion(*questAreaMenuModel, questAreaMstId))
    return EnterArea(questAreaMstId, characterOrderNo);
  // The popup calls this after the handler has returned, so id and order number are captured by
  // value. No action is given for a refusal, so the area is entered through this callback alone.
  const auto accept =
      Guarded(this, [=, this] { StartTask(RunSelectionChapter4Spoiler(questAreaMstId, characterOrderNo)); });
  OnShowPopup(
      CommonQuestionPopupName,
      GeneralPopupView::InitData{.description = QuestOutBattleDefine::selectionSpoilerPopupText(), .okAct = accept});
}

Routine QuestAreaMenuController::RunSelectionChapter4Spoiler(int questAreaMstId, int characterOrderNo) {
  SelectionSpoiler::Accept();
  questAreaMenuList->SetSelectionAreaNoiseSpoilerOpen();
  // Notes the noises opened just above, so OpenAreasUnderNoise doesn't take them for newly gone at
  // the next visit. The returned list isn't needed here.
  SelectionSpoiler::NoteGoneNoise(questAreaMenuList->GetSelectionClearedNeedEffectNoiseIdList());
  // Awaited, because EnterArea leaves the scene and would cut the burning short.
  co_await questAreaMenuList->SpoilerBurn(questAreaMenuModel, SelectionSpoiler::AreaNoBefore());
  EnterArea(questAreaMstId, characterOrderNo);
}

void QuestAreaMenuController::EnterArea(int questAreaMstId, int characterOrderNo) {
  // Goes up first, so a second tap can't start another transition.
  IEventMask::Instance()->Show(MaskType::Scene);
  questAreaMenuList->SwitchTutorialMask(false);
  Selection::SetLastCharacterOrderNo(characterOrderNo);
  extension->TransitionToQuestStageMenuSceneFromArea(questAreaMstId);
}

void QuestAreaMenuController::OnSelectMenuButton(QuestSelectMenuType type) {
  if (type != QuestSelectMenuType::Library) return;
  IEventMask::Instance()->Show(MaskType::Scene);
  extension->TransitionToQuestLibraryMenuScene();
}

void QuestAreaMenuController::OnClickCharacterShowPopup(int characterUniqueId, SpritePtr characterSprite) {
  const auto& map = *questAreaMenuModel;
  const auto job = map.GetCharacterModelByCharacterUniqueId(characterUniqueId);
  // A character the model doesn't know opens no popup.
  if (!job) return;
  OnShowPopup(
      QuestOutBattleDefine::popupNameAsUnitQuestConfirmPopup,
      QuestUnitConfirmPopup::InitData{
          job, std::move(characterSprite), map.GetQuestAreaCharacterPercentModelCharacterUniqueId(characterUniqueId),
          map.GetQuestAreaWindowText(characterUniqueId), map.varekQuestMapMstModel.MapGroup(),
          map.GetQuestAreaLoseCharacterName(characterUniqueId), map.GetIcon(characterUniqueId)});
}

void QuestAreaMenuController::OnClickChangeMapLevelButton(QuestLevelType questLevelType) {
  const auto group = questAreaMenuModel->varekQuestMapMstModel.MapGroup();
  const auto map =
      VarekQuestMapMstModelRepository::GetByMapTypeAndGroupAndLevel(QuestMapType::Normal, group, questLevelType);
  // Tested before anything is stored, so a missing level leaves both the selection and the map
  // shown as they were.
  if (!map)
    return Log::Warning(" 該当レベルのマスターが存在しない可能性あり！ mapGroup: {0}, mapGroupLv: {1}",
                        static_cast<int>(group), static_cast<int>(questLevelType));
  // Later lookups through GetLocalVarekQuestMapMstModel, such as the one in OnFinishNewRelease,
  // then find the level on the screen.
  Selection::SetQuestLevelType(questLevelType);
  ShowMap(map->questMapMstId);
}

// Where the program has no movie of its own for an arc, the masters name one.
void QuestAreaMenuController::OnClickQuestNoticeMovieButton() {
  if (noticeMoviePattern != MoviePattern::none)
    StartTask(PlayMovieByPattern(noticeMoviePattern));
  else if (const auto movie = Movies::GetByMstId(questAreaMenuModel->questAreaMovieDataModel.movieResourceMstId))
    StartTask(MovieResourceManager::PlayMovie(movie, Reopen, true, BackType::Black));
}

void QuestAreaMenuController::OnClickQuestIntroductionMovieButton() {
  // Fusion has to come before the general branch, because it needs a master row and is downloaded
  // by resource name. If the row is missing, nothing plays; the other branches aren't tried.
  if (introductionMoviePattern == MoviePattern::QuestFusionIntroductionMovie) {
    if (const auto movie = Movies::GetByMstId(FusionIntroMovieResourceMstId))
      StartTask(PlayMovieByName(introductionMoviePattern, movie));
  } else if (introductionMoviePattern != MoviePattern::none) {
    StartTask(PlayMovieByPattern(introductionMoviePattern));
  } else if (const auto movie = IntroductionOf(questAreaMenuModel->varekQuestMapMstModel->questMapMstId)) {
    StartTask(MovieResourceManager::PlayMovie(movie, Reopen, true, BackType::Black));
  }
}

Routine QuestAreaMenuController::PlayMovieByPattern(MoviePattern pattern) {
  // The screen opens after the download has been awaited, since it is given just the pattern and
  // no file.
  co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByPattern(pattern);
  MovieResourceManager::OpenMovieScreen({.moviePattern = pattern, .onFinishMovie = Reopen});
}

Routine QuestAreaMenuController::PlayMovieByName(MoviePattern pattern, Model::Mst::MovieResourceMstModel movie) {
  // The row is held by value, so it outlasts the download. The name returned here is what the
  // movie screen gets as its file.
  const auto file = co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByResourceName(
      MovieResourceManager::GetResourceName(movie));
  MovieResourceManager::OpenMovieScreen(
      {.moviePattern = pattern, .movieFileName = file, .movieResourceMstModel = movie, .onFinishMovie = Reopen});
}

// Behind a battle that has opened an area stands its stand-by, as soon as the result has left the history.
void QuestAreaMenuController::OnTransitionSceneBackStart() {
  // An effect that answers true has used up the step back, and the screen stays. The chapter
  // effect isn't asked if the story effect has taken it.
  if (effectQuestNewStory->GoBack() || effectQuestNewChapter->GoBack()) return;
  constexpr std::string_view inside[] = {"QuestResult", "QuestStageMenu", "QuestUnitStandBy"};
  // From these three scenes the way goes to the quest menu instead of back into a finished battle.
  // Any other scene is left to the base.
  if (std::ranges::count(inside, GetBackScene()) > 0)
    extension->TransitionToQuestMenuScene();
  else
    BaseQuestOutBattleController::OnTransitionSceneBackStart();
}

}  // namespace Varek::Controller::QuestOutBattle
