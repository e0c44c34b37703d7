#pragma once
#include "game/controller/job/JobGrowthSelection.h"

namespace Varek::Controller::Job {

// The screen "JobLimitBreakSelection": a job at its highest level gets a higher one. Each time it needs another item.
class JobLimitBreakSelectionController : public JobGrowthSelection, public IJobLimitBreakSelectionEventHandler {
 public:
  // Which item is used up is the server's to say.
  void OnLimitBreak(Ref<PopupView> popupView, Ref<Animator> animator, Ptr<CharacterModel> characterModel,
                    Ptr<ItemModel> itemModelLimitBreak) override {
    Grow(std::move(popupView), std::move(animator), std::move(characterModel));
  }
  void OnCharacterLimitBreakSkip() override {}  // the moment is short

 private:
  CharacterListExtensionMstId ListSettingsId() const override { return CharacterListExtensionMstId::JobLimitBreak; }
  bool IsNextItem(const Data::Mst::ItemMstRecord& item, const CharacterModel& job) const override;
  bool ComesFirst(const CharacterModel& job) const override { return job.Level() == job.MaxLevel(); }
  bool IsReady(const CharacterModel& job) const override { return job.Level() >= job.MaxLevel(); }
  void Ask(const Ptr<CharacterModel>& job, const Ptr<ItemModel>& item) override;
  void Explain(const Ptr<CharacterModel>& job, const ItemMstModel& item, int count) override;
  std::string NoFurtherStep() const override;
  RoutineOf<std::optional<Data::Character::CharacterDataRecord>> Send(int characterMstId, ApiErrors onError) override;
  void ShowResult(const Ptr<CharacterModel>& job, int beforeMaxLevel) override;
};

// The screen "JobAwakenedSelection": a job awakens once, and gets an ability by that.
class JobAwakenedSelectionController : public JobGrowthSelection, public IJobAwakeningSelectionEventHandler {
 public:
  void OnAwakening(Ref<PopupView> popupView, Ref<Animator> animator, Ptr<CharacterModel> characterModel) override {
    Grow(std::move(popupView), std::move(animator), std::move(characterModel));
  }

 private:
  CharacterListExtensionMstId ListSettingsId() const override { return CharacterListExtensionMstId::JobAwakened; }
  void OnMovedIn() override;
  CharacterModels Choosable(CharacterModels jobs) const override;  // those that get an ability
  bool IsNextItem(const Data::Mst::ItemMstRecord& item, const CharacterModel& job) const override;
  void FinishTile(JobParts& tile, const CharacterModel& job) const override;
  void Ask(const Ptr<CharacterModel>& job, const Ptr<ItemModel>& item) override;
  void Explain(const Ptr<CharacterModel>& job, const ItemMstModel& item, int count) override;
  std::string NoFurtherStep() const override;
  RoutineOf<std::optional<Data::Character::CharacterDataRecord>> Send(int characterMstId, ApiErrors onError) override;
  void ShowResult(const Ptr<CharacterModel>& job, int beforeMaxLevel) override;
  void OnFailureRead() override { DoNotAddQueueDataTransitionSceneStart(SceneType::JobAwakenedSelection, {}); }
};

}  // namespace Varek::Controller::Job
