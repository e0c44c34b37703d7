#pragma once
#include "game/model/card/CardModel.h"
#include "game/view/character/SpineAvatar.h"
#include "game/view/common/figure/EnemySpineShaderView.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"
#include "game/view/deck/status/StatusRows.h"
#include "game/view/profile/ProfileButtons.h"

namespace Varek::View::Profile {

// What the board of the job's character saves of the skills' costs.
class ProfileSpRows : public Component {
 public:
  WIRED(StatusRow, questSp);
  WIRED(StatusRow, gvgSp);
};

// How strong a player is, on two pages, and whom they show off: their job with a weapon, or a nightmare. Profiles of
// the game and of the championship have the same values.
//
//   status->SetData(*answer);
//   status->SetWeaponData();
class ProfileStatusParts : public Component {
 public:
  template <class Profile>
  void SetData(const Profile& profile) {
    rank->SetValue(profile.level);
    totalPower->SetValue(profile.totalPower);
    stats->attack->SetValue(profile.attackTotalPower);
    stats->defence->SetValue(profile.defenceTotalPower);
    stats->magicAttack->SetValue(profile.magicAttackTotalPower);
    stats->magicDefence->SetValue(profile.magicDefenceTotalPower);
    maxHp->SetValue(profile.maxHp);
    ShowSpReduction(profile.questSpReductionLevel, profile.gvgSpReductionLevel);
    ShowFigures(profile.currentCharacterMstId, profile.appealWeaponCardMstId, profile.appealNightmareCardMstId);
  }
  // The second page is there once boards of characters are.
  void InitScrollSnapSelector();

  // These two change the figure, and say whether that was anything new.
  bool SetWeaponData();
  bool SetNightmareData();

 protected:
  void OnCreate() override;

 private:
  void ShowSpReduction(int questLevel, int gvgLevel);
  void ShowFigures(int characterMstId, int weaponCardMstId, int nightmareCardMstId);
  void ShowName(int rarity, const std::string& name);
  void SwitchFigure(bool isWeapon);
  Routine RevealAvatar();

  WIRED(Character::SpineAvatar, characterAvatar);
  WIRED(Common::EnemySpineShaderView, enemySpineParts);
  WIRED(Image, spineRarityImage);
  WIRED(Text, spineName);
  WIRED(ProfileWeaponButton, weaponButton);
  WIRED(Image, weaponButtonArrow);
  WIRED(ProfileNightmareButton, nightmareButton);
  WIRED(Image, nightmareButtonArrow);
  WIRED(Image, nightmareButtonImage1);  // with a nightmare
  WIRED(Image, nightmareButtonImage2);  // without one
  WIRED(StatusRow, rank);
  WIRED(StatusRow, totalPower);
  WIRED(StatusRow, maxHp);
  WIRED(ScrollSnapSelector, scrollSnapSelector);
  WIRED(Deck::DeckStatRows, stats);
  WIRED(ProfileSpRows, spReductions);
  AUTHORED(Vector2, avatarScale, 60, 60);

  Ptr<Model::Card::CardModel> weaponCardModel;  // none when the masters lack it
  CardMstModel nightmareCardMstModel;
};

}  // namespace Varek::View::Profile

namespace Varek {
using View::Profile::ProfileStatusParts;
}
