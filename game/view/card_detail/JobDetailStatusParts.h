/*
 * Declares the status page, which has one figure and, beside it, two bodies that replace each
 * other. SwitchView picks the body by whether the JobDetail has a battleCharacterMultipleModel,
 * and then starts the figure. The page also remembers the job of its last figure and how many
 * builds are unfinished, and both outlast a change of job.
 */
#pragma once
#include "game/view/card/CardTileParts.h"
#include "game/view/card_detail/JobDetail.h"
#include "game/view/character/SpineAvatar.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/job/JobBonusPopups.h"
#include "game/view/job/JobStatusViews.h"

namespace Varek::View::CardDetail {

class JobDetailStatusNormalParts : public Component {
 public:
  void SetJobStatusView(const JobDetail& detail);
  // Apart from SetJobStatusView, so the button can change later without filling the whole body
  // again.
  void SetConfirmGvgSpecialEffectButton(bool isValid) {
    jobConfirmGvgSpecialEffectButton->GetObject().SetActive(isValid);
  }

 private:
  WIRED(JobNameValue, jobNameValue);
  WIRED(BaseJobStatusView, jobStatusParts);
  WIRED(JobSkillListParts, jobSkillListParts);
  WIRED(JobConfirmGvgSpecialEffectButton, jobConfirmGvgSpecialEffectButton);
  WIRED(Card::CardTileLabel, multipleCharacterIconImage);
};

// Says which jobs may appear as this one.
class JobDetailStatusMultipleParts : public Component {
 public:
  void Init(const CharacterModel& job, const BattleCharacterMultipleModel& entry);

 private:
  class WeaponIcons : public Component {
   public:
    void SetWeaponsIcon(const CharacterModel& job, const BattleCharacterMultipleModel& entry);

   private:
    // The first icon stands for type 1, not 0, because SetWeaponsIcon counts up before it
    // compares.
    WIRED_LIST(Image, icons, 8);  // by CardDetailType
  };

  WIRED(Text, jobName);
  WIRED(Card::CardTileLabel, visualChangeIconParts);
  WIRED(Text, targetCharacterName);
  WIRED(WeaponIcons, weaponIconsParts);
  WIRED(Text, descriptionText);
};

// The page with the job's figure, and below it its abilities or whom it is for.
class JobDetailStatusParts : public Component {
 public:
  void SwitchView(bool isPartsView, const JobDetail& detail);
  // Acts on the normal parts whichever of the two bodies is shown.
  void SetConfirmGvgSpecialEffectButton(bool isValid) { normalParts->SetConfirmGvgSpecialEffectButton(isValid); }
  bool IsCreatingCharacterAvatar() const { return avatarsUnderWay > 0; }

 private:
  void CreateCharacterAvatar(const Ptr<CharacterModel>& job);

  WIRED(Character::SpineAvatar, characterAvatar);
  WIRED(JobDetailStatusNormalParts, normalParts);
  WIRED(JobDetailStatusMultipleParts, multipleParts);
  AUTHORED(Vector2, avatarScale, 60, 60);
  // Null until the first figure is asked for, which is how CreateCharacterAvatar tells a first
  // build from a rebuild.
  Ptr<CharacterModel> currentAvatarCharacterModel;
  // A count and not a flag, because a new build can start before the last has ended. After two
  // quick starts it is 2, and the page counts as busy until both have called back.
  int avatarsUnderWay = 0;

 public:
  WIRED(Button, storyChangeButton);
};

}  // namespace Varek::View::CardDetail
