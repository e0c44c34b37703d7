/*
 * Declares the confirm and error popups for a job's limit break and awakening, with the structs
 * that carry their data. Each pair shares a base class that owns the common wired parts and fills
 * them, while the derived classes unpack their own struct in SetData. In the confirm popups the
 * data goes on to JobItemDetailView and JobDetailView, and the job is kept until the player clicks
 * OK. SetData therefore has to succeed before a click has anything to send.
 */
#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "game/model/item/ItemModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/job/CharacterSkillListView.h"
#include "game/view/job/JobStatusViews.h"

// What asks before an item makes a job grow, and what explains why a job can't.
namespace Varek::View::Job {

using Model::Item::ItemModel;
using Model::Item::ItemMstModel;

// The item comes in two forms because both are read: the ItemModel gives name, description, count
// and effect value, the master gives the icon. Both pointers must be set, since filling the popup
// dereferences them.
struct JobLimitBreakConfirmPopupData {
  Ptr<CharacterModel> characterModel;
  Ptr<ItemModel> itemModelLimitBreak;
  std::vector<CharacterAbilityMstModel> abilityMstLimitBreakItr;  // of the job
  ItemMstModel itemMstModel;
};
struct JobAwakenedConfirmPopupData {
  Ptr<CharacterModel> characterModel;
  Ptr<ItemModel> itemModelJobAwakened;
  std::vector<JobAwakeningAbilityMstModel> jobAwakeningAbilityMstItr;
  ItemMstModel itemMstModel;
};
// A master and a plain count are enough here, so the struct can describe an item of which the
// player has none.
struct JobLimitBreakErrorPopupData {
  Ptr<CharacterModel> characterModel;
  ItemMstModel itemMstModel;  // what is needed
  int itemCount{};            // how many of it the player has
};
struct JobAwakenedErrorPopupData {
  Ptr<CharacterModel> characterModel;
  ItemMstModel itemMstModel;
  int itemCount{};
};

// The item that is to be spent.
class JobItemDetailView : public Component {
 public:
  void Init(const ItemModel& item, const ItemMstModel& master);
  // Sets only the texts, and none of them if one value is refused. The icon is loaded by Init.
  void SetJobItemDetailView(const std::string& name, const std::string& detail, int count);

 private:
  WIRED(Image, ItemImage);
  WIRED(Text, itemNameValueText);
  WIRED(Text, itemDetailValueText);
  WIRED(Text, itemCountValueText);
  PictureLoad icon;
};

// The job before and after the step, and the abilities that this unlocks.
class JobDetailView : public Component {
 public:
  // Both overloads add the item's effect value to the job's cap, and hide the skill heading if no
  // ability falls to the new cap. They differ in the kind of ability, and only this one also uses
  // the old cap as a lower bound.
  void Init(const Ptr<CharacterModel>& job, const ItemModel& item,
            const std::vector<CharacterAbilityMstModel>& abilities);
  void Init(const Ptr<CharacterModel>& job, const ItemModel& item,
            const std::vector<JobAwakeningAbilityMstModel>& abilities);

 private:
  // The first five parts are used without a check and must be wired. The last three may be
  // missing, and ShowJob tests each before use.
  class JobCard : public Component {
   public:
    WIRED(JobParts, jobParts);
    WIRED(JobNameValue, jobNameValue);
    WIRED(JobLevelValue, jobLevelValue);
    WIRED(JobLevelMaxValue, jobLevelMaxValue);
    WIRED(AfterJobLevelMaxValue, afterJobLevelMaxValue);
    WIRED_OPTIONAL(LimitBreakIcon, limitBreakIcon);
    WIRED_OPTIONAL(WeaponCardDetailIcon, favoriteWeaponIcon);
    WIRED_OPTIONAL(AuthorizeWeaponIcons, authorizeWeaponIcons);
  };

  void ShowJob(const Ptr<CharacterModel>& job, int afterMaxLevel);

  WIRED(JobCard, jobCard);
  WIRED(Text, jobSkillHeadingText);
  WIRED(CharacterSkillListView, characterSkillListView);
};

// "JobLimitBreakConfirmPopup" and "JobAwakenedConfirmPopup".
class JobGrowthConfirmPopup : public Common::PopupView {
 public:
  // OnCreate binds this to okButton through the base class. As the call is virtual, the derived
  // version runs, for an awakening as well, despite the name.
  virtual void LimitBreak() = 0;  // tells the screen that the player agrees

 protected:
  void OnCreate() override;
  // The type of the abilities is left open so that it picks the matching JobDetailView::Init
  // overload. The job is stored because the click that needs it comes after SetData has returned.
  void Fill(const Ptr<CharacterModel>& job, const ItemModel& item, const ItemMstModel& master, const auto& abilities) {
    characterModel = job;
    jobItemDetailView->Init(item, master);
    jobDetailView->Init(job, item, abilities);
  }

  // Protected, as the derived classes pass it to the screen together with the popup.
  WIRED_SELF(Animator, animator);
  Ptr<CharacterModel> characterModel;

 private:
  WIRED(Text, titleText);
  WIRED(JobDetailView, jobDetailView);
  WIRED(JobItemDetailView, jobItemDetailView);
  WIRED(Text, questionText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(Button, okButton);
};

class JobLimitBreakConfirmPopup : public JobGrowthConfirmPopup {
 public:
  bool SetData(const BaseInitialData& data) override;
  void LimitBreak() override;

 private:
  Ptr<ItemModel> itemModelLimitBreak;
};
class JobAwakenedConfirmPopup : public JobGrowthConfirmPopup {
 public:
  bool SetData(const BaseInitialData& data) override;
  void LimitBreak() override;
};

// "JobLimitBreakErrorPopup" and "JobAwakenedErrorPopup".
class JobGrowthErrorPopup : public Common::PopupView {
 public:
  // True starts the row of icons at the sword, false at the instrument; ShowJob passes the job's
  // front role.
  void SetAuthorizeWeaponIcon(bool isWeaponTypeFront) {
    authorizeWeaponIcons->SetAuthorizeWeaponIcon(isWeaponTypeFront);
  }

 protected:
  // Each derived SetData calls this and ShowMaterial, then writes errorMessage, which neither of
  // them touches.
  void ShowJob(const Ptr<CharacterModel>& job);
  void ShowMaterial(const ItemMstModel& item, int count);

  WIRED(Text, errorMessage);

 private:
  WIRED(Text, titleText);
  WIRED(JobParts, jobParts);
  WIRED(JobNameValue, jobNameValue);
  WIRED(JobLevelValue, jobLevelValue);
  WIRED(JobLevelMaxValue, jobLevelMaxValue);
  WIRED(WeaponCardDetailIcon, favoriteWeaponIcon);
  WIRED(AuthorizeWeaponIcons, authorizeWeaponIcons);
  WIRED(Image, materialItemImage);
  WIRED(Image, materialItemMaskImage);  // over what the player lacks
  WIRED(Text, itemNameValueText);
  WIRED(Text, itemCountValueText);
  WIRED(CanvasGroup, itemLeftValueCanvasGroup);
  WIRED(Text, itemNoLeftValueText);
  WIRED(Text, itemLeftValueText);
  WIRED(HidePagePopupButton, closeButton);
  PictureLoad icon;
};

class JobLimitBreakErrorPopup : public JobGrowthErrorPopup {
 public:
  // Only the colour of the level depends on this. Which message appears is decided by the job's
  // MaxLevel.
  static constexpr int mergeMinimunLevel = 10;  // a job below it shows its level in red

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(JobLevelValue, jobLimitBreakLevelValue);  // which the job has to reach
  WIRED(Text, jobLevelValueText);
};
// Adds no parts of its own: its message depends on the item count alone, and the job's level isn't
// checked.
class JobAwakenedErrorPopup : public JobGrowthErrorPopup {
 public:
  bool SetData(const BaseInitialData& data) override;
};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::JobAwakenedConfirmPopupData;
using View::Job::JobAwakenedErrorPopupData;
using View::Job::JobLimitBreakConfirmPopupData;
using View::Job::JobLimitBreakErrorPopupData;
}  // namespace Varek
