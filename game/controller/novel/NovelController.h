/*
 * Declares the scene that reads a novel: it keeps the page lists and the reading position, and
 * takes the player's buttons through INovelEventHandler. OnStart runs Begin as a task, and
 * SetNextStory moves the position by one page through SetStory. The still, sound and auto mode
 * helpers are members, so their state lives as long as the scene.
 */
#pragma once
#include "game/controller/novel/NovelManagers.h"
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/event_handler/novel/NovelInitialData.h"
#include "game/view/novel/NovelPageView.h"

namespace Varek::Controller::Novel {

// Plays a novel page by page, and then starts the battle that the player has chosen.
class NovelController : public BaseQuestOutBattleController, public INovelEventHandler {
 public:
  using InitialData = NovelInitialData;

  BackType ViewBackType() const override { return BackType::None; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  void Initialize(const BaseInitialData& data) override;

  void OnNextButton() override;
  void OnHideButton() override;
  void OnAutoButton() override;
  void OnLogButton() override;
  void OnLogCloseButton() override;
  void OnLogVoicePlayButton(const NovelStoryMstModel& page) override { soundManager.PlayStorySound(page, false); }
  void OnShowDummyPopup(NovelError error) override;
  void OnConfigOpenButton() override;
  void OnConfigCloseButton() override;
  void OnConfigTextButton() override { soundManager.PlaySe(SECueName::Config); }

 protected:
  void OnStart() override { StartTask(Begin()); }
  void OnUpdate() override;

 private:
  Routine Begin();
  RoutineOf<bool> DownloadStory();
  RoutineOf<bool> DownloadImages();
  RoutineOf<bool> Ask(const char* question);
  Routine PrepareFirstPage();
  Routine Leave();
  void GoOnWithoutStory();

  // Both halves count: before the first page there is no model, and once isLeaving is set, a page
  // that is still held no longer counts as being read.
  bool IsReading() const { return currentStoryMstModel && !isLeaving; }
  // The sum stands on the left because size() - 1 would wrap around on an empty list. With three
  // pages, storyNo 2 gives 3 < 3, so the last page has no next one.
  bool IsNextStoryEnabled() const { return storyNo + 1 < storyMstModelList.size(); }
  bool IsMoveEffect() const { return effectSequence.IsRunning(); }
  // Hands the number on unchecked: on the last page it equals the size of the list.
  void SetNextStory() { SetStory(storyNo + 1); }
  void SetStory(size_t number);
  void SetStoryImage(const NovelStoryMstModel& page);
  void SetStoryEffect(const NovelStoryMstModel& page);
  Routine PlayEffects(std::vector<NovelEffectMstModel> effects);
  void SetAuto(bool on);
  void SetPause(bool pause);
  void MakeRoomForWindow(bool isOpen);
  View::Novel::NovelTalkWindowView& TalkWindow() const { return *pageView->talkWindow; }

  WIRED(View::Novel::NovelPageView, pageView);
  InitialData opened;
  std::vector<NovelStoryMstModel> storyMstModelList;
  std::vector<NovelImageMstModel> imageMstModelList;
  std::vector<NovelEffectMstModel> effectMstModelList;
  NovelStoryMstModel currentStoryMstModel;  // none before the first page
  size_t storyNo = 0;
  NovelAutoFunction autoFunction;
  NovelSpriteManager spriteManager;
  NovelSoundManager soundManager;
  TaskHandle effectSequence;
  bool isPaused = false, isLeaving = false;
};

}  // namespace Varek::Controller::Novel
