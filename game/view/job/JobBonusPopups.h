/*
 * Declares two popups and the two buttons whose clicks go to job event handlers. Each popup
 * receives its input as a BaseInitialData through SetData and declares an InitData struct for what
 * it shows. The buttons hold no state: each one only names a handler method, so whoever implements
 * that interface decides what a click does.
 */
#pragma once
#include "game/event_handler/character/CharacterDetailEvents.h"
#include "game/event_handler/job/JobEvents.h"
#include "game/model/card/CardTypes.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/job/JobSkillListParts.h"

namespace Varek::View::Job {

// The abilities of a job that are raised in guild battles for a while.
class JobConfirmGvgSpecialEffectPopupParts : public Common::PopupView {
 public:
  struct InitData {
    CardPageType cardPageType{};
    Ptr<CharacterModel> characterModel;
    CharacterModel::Abilities characterAbilityMstModelList;  // of the job
    std::vector<CharacterAbilitySpecialEffectMstModel> characterAbilitySpecialEffectMstModelList;
  };

  bool SetData(const BaseInitialData& data) override;
  void Initialize();

 private:
  WIRED(Text, titleText);
  WIRED(JobParts, jobParts);
  WIRED(Text, jobNameText);
  WIRED(Text, effectPeriodText);
  WIRED(SceneObject, jobGvgSpecialEffectDetailList);
  // Such a row can show an ability's own value plus the effect's addition: whole amounts of 10 and
  // 5 read "15%UP" or "+15", depending on the effect type.
  WIRED_TEMPLATE(JobDetailSkillParts, jobGvgSpecialEffectDetailPartsPrefab);
  WIRED(HidePagePopupButton, closeButton);
  // Held by value, so the lists in it belong to the popup itself.
  InitData initData;
};

// Shown while the job has such an ability.
class JobConfirmGvgSpecialEffectButton
    : public ClickButton<&IJobConfirmGvgSpecialEffectButtonEventHandler::OnClickJobConfirmGvgSpecialEffectButton> {};

// What all jobs of the player add to each of his decks.
class JobCommonSkillTotalValuePopupView : public Common::PopupView {
 public:
  struct InitData {
    // The braces start all six at zero, so a total that the caller leaves out reads as 0 and not
    // as an undefined number.
    int attackPowerValue{}, defencePowerValue{}, magicAttackPowerValue{}, magicDefencePowerValue{}, totalHpValue{},
        totalCostValue{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, detailValueText);
  WIRED(Text, totalPowerValueText);
  WIRED(Text, attackPowerValueText);
  WIRED(Text, defencePowerValueText);
  WIRED(Text, magicAttackPowerValueText);
  WIRED(Text, magicDefencePowerValueText);
  WIRED(Text, totalHpValueText);
  WIRED(Text, totalCostValueText);
  WIRED(HidePagePopupButton, closeButton);
};

class JobCommonSkillTotalValuePopupOpenButton
    : public ClickButton<&IJobSelectionEventHandler::OnJobCommonSkillTotalValuePopupOpenButtonClick> {};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::JobCommonSkillTotalValuePopupOpenButton;
using View::Job::JobCommonSkillTotalValuePopupView;
using View::Job::JobConfirmGvgSpecialEffectButton;
using View::Job::JobConfirmGvgSpecialEffectPopupParts;
}  // namespace Varek
