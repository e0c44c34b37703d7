#pragma once
#include "game/model/character/CharacterModel.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/LimitBreakIcon.h"
#include "game/view/common/PictureLoad.h"

// The small views of which the screens of jobs are made. They refuse values as those of cards do.
namespace Varek::View::Job {

using Card::ValueText;

std::string LevelPrefix();  // "JLv."

class JobLevelValue : public Component {
 public:
  void SetLevelValueView(int level) { Show({}, level); }
  void SetLevelValueMergeEffectView(int level) { Show(LevelPrefix(), level); }
  void SetTextColor();

 private:
  void Show(const std::string& prefix, int level);

  WIRED(Text, lvText);
  WIRED(Text, levelValueText);
};

struct JobLevelMaxValue : ValueText {
  void SetLevelMaxValueView(int level) { Show(level); }
  void SetLevelMaxValueMergeEffectView(int level) { Show(level, Grouped, LevelPrefix()); }
};
struct AfterJobLevelMaxValue : ValueText {
  void SetAfterLevelMaxValueView(int level) { Show(level, Plain); }
  void SetAfterLevelMaxValueMergeEffectView(int level) { Show(level, Plain, LevelPrefix()); }
};
struct JobExpValue : ValueText {
  void SetJobExpValueView(int experience) { Show(experience); }
};
struct NextLevelExpValue : ValueText {
  void SetNextJobExpValueView(int experience) { Show(experience, Plain); }
};
struct JobNameValue : ValueText {
  void SetJobNameValueView(const std::string& name) { Show(name); }
};

struct WeaponCardDetailIcon : Image {
  void SetWeaponCardDetailIconView(int cardDetailType);  // a kind of weapon, or 0
};

// The four kinds of weapon that a job may carry at its position.
class AuthorizeWeaponIcons : public Component {
 public:
  void SetAuthorizeWeaponIcon(bool isWeaponTypeFront);

 private:
  WIRED_LIST(WeaponCardDetailIcon, icons, 4);
};

// A job's name, level and weapons. A layout leaves out what it doesn't need.
class BaseJobStatusView : public Component {
 public:
  void Init(const Ptr<CharacterModel>& characterModel);
  void SetCharacterImage(const SpritePtr& characterSprite);
  void SetLimitBreakIcon(const Ptr<CharacterModel>& characterModel);
  void SetAuthorizeWeaponIcon(bool isWeaponTypeFront) {
    authorizeWeaponIcons->SetAuthorizeWeaponIcon(isWeaponTypeFront);
  }

 private:
  WIRED_OPTIONAL(Image, characterImage);
  WIRED_OPTIONAL(LimitBreakIcon, limitBreakIcon);
  WIRED_OPTIONAL(JobNameValue, jobNameValue);
  WIRED_OPTIONAL(Card::LevelValue, levelValue);
  WIRED_OPTIONAL(JobLevelMaxValue, jobLevelMaxValue);
  WIRED_OPTIONAL(WeaponCardDetailIcon, favoriteWeaponIcon);
  WIRED(AuthorizeWeaponIcons, authorizeWeaponIcons);
  PictureLoad imageLoad;
};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::BaseJobStatusView;
using View::Job::JobExpValue;
using View::Job::JobNameValue;
}  // namespace Varek
