#pragma once
#include "game/view/card/SkillRow.h"

// The skills of a card in a popup: a stack of rows with lines between them, of which a card shows those that it has.
namespace Varek::View::Card {

struct WeaponSkills {
  SkillRowValues quest, gvg, gvgSupport, limitBreak;
};
struct ArtSkills {
  SkillRowValues quest, gvg;
};

class CardDetailSkillDetailParts : public Component {
 public:
  void SetWeaponSkillDetailView(const WeaponSkills& skills);
  void SetProtectorSkillDetailView(const SkillRowValues& skill);
  void SetArtSkillDetailView(const ArtSkills& arts);

 private:
  void ShowRows(bool isProtector, bool isWeapon);

  WIRED(CardDetailQuestSkillDetailParts, cardDetailQuestSkillDetailParts);
  WIRED(CardDetailQuestSupportSkillDetailParts, cardDetailQuestSupportSkillDetailParts);
  WIRED(Image, punctuationLine001);
  WIRED(CardDetailGvgSkillDetailParts, cardDetailGvgSkillDetailParts);
  WIRED(Image, punctuationLine002);
  WIRED(CardDetailGvgSupportSkillDetailParts, cardDetailGvgSupportSkillDetailParts);
};

// Writes whatever it is given.
class GachaArtSkillDetailParts : public Component {
 public:
  void SetQuestSkillDetailView(const SkillRowValues& art) { questSkill->Show(art); }
  void SetGvgSkillDetailView(const SkillRowValues& art) { gvgSkill->Show(art); }

 private:
  class ArtTexts : public Component {
   public:
    void Show(const SkillRowValues& art);

   private:
    WIRED(Text, nameValueText);
    WIRED(Text, spValueText);
    WIRED(TimeValue, leadTime);
    WIRED(TimeValue, durationTime);
    WIRED(Text, detailValueText);
  };

  WIRED(ArtTexts, questSkill);
  WIRED(ArtTexts, gvgSkill);
};

// The stack of a merge and of a limit break, before it or with what it will bring.
class GrowthSkillStack : public Component {
 public:
  void SetWeaponSkillDetailView(const WeaponSkills& skills) { ShowWeapon(skills); }
  void SetAfterWeaponSkillDetailView(const WeaponSkills& skills, const WeaponSkills& after) { ShowWeapon(skills); }
  void SetProtectorSkillDetailView(const SkillRowValues& skill) { ShowProtector(); }
  void SetAfterProtectorSkillDetailView(const SkillRowValues& skill, const SkillRowValues& after) { ShowProtector(); }

 protected:
  struct Rows {
    bool weapon{}, protector{}, gvgSupport{}, limitBreak{};
  };
  void ShowRows(const Rows& rows);

 private:
  void ShowWeapon(const WeaponSkills& skills);
  void ShowProtector();

  WIRED(SceneObject, questSkillDetailParts);
  WIRED(SceneObject, questSupportSkillDetailParts);
  WIRED(Image, punctuationLine001);
  WIRED(SceneObject, gvgSkillDetailParts);
  WIRED(Image, punctuationLine002);
  WIRED(SceneObject, gvgSupportSkillDetailParts);
  WIRED(Image, punctuationLine003);
  WIRED(SceneObject, limitBreakSkillDetailParts);
};

struct CardSkillDetailParts : GrowthSkillStack {
  void SetArtSkillDetailView() { ShowRows({}); }
};

struct LimitBreakCardSkillDetailParts : GrowthSkillStack {
  // Both give the number of rows that are shown.
  int SetArtSkillDetailView() {
    ShowRows({});
    return 0;
  }
  int SetAfterArtSkillDetailView() { return SetArtSkillDetailView(); }
};

// Holds the skills before and after an evolution, and shows one side at a time.
class EvolutionCardSkillDetailParts : public Component {
 public:
  void SetEvolutionSkillViewChange(bool isAfter);
  void SetWeaponSkillDetailView(const WeaponSkills& skills, const WeaponSkills& after);
  void SetProtectorSkillDetailView(const SkillRowValues& skill, const SkillRowValues& after);
  void SetArtSkillDetailView(const ArtSkills& arts, const ArtSkills& after);

 private:
  class Side : public Component {
   public:
    void Show(const WeaponSkills& skills, const SkillRowValues& protectorSkill, bool isProtector);

   private:
    WIRED(SceneObject, questSkillDetailParts);
    WIRED(SceneObject, questSupportSkillDetailParts);
    WIRED(Image, gvgLine);
    WIRED(SceneObject, gvgSkillDetailParts);
    WIRED(Image, gvgSupportLine);
    WIRED(SceneObject, gvgSupportSkillDetailParts);
    WIRED(Image, limitBreakLine);
    WIRED(SceneObject, limitBreakSkillDetailParts);
  };

  WIRED(Side, beforeParts);
  WIRED(Side, afterParts);
};

}  // namespace Varek::View::Card
