#pragma once
#include "game/view/card/skill/SkillRow.h"

// The skills of a card in a popup: a stack of rows with lines between them, of which a card shows those that it has.
namespace Varek::View::Card {

struct WeaponSkills {
  SkillRowValues quest, gvg, gvgSupport, limitBreak;
};
struct ArtSkills {
  SkillRowValues quest, gvg;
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
  void SetWeaponSkillDetailView(const WeaponSkills& skills) { ShowWeapon(skills, nullptr); }
  void SetAfterWeaponSkillDetailView(const WeaponSkills& skills, const WeaponSkills& after) {
    ShowWeapon(skills, &after);
  }
  void SetProtectorSkillDetailView(const SkillRowValues& skill) { ShowProtector(skill, nullptr); }
  void SetAfterProtectorSkillDetailView(const SkillRowValues& skill, const SkillRowValues& after) {
    ShowProtector(skill, &after);
  }

 protected:
  struct Rows {
    bool weapon{}, protector{}, gvgSupport{}, limitBreak{};
  };
  void ShowRows(const Rows& rows);

 private:
  using After = GrowthSkillRow::AfterValues;

  void ShowWeapon(const WeaponSkills& skills, const WeaponSkills* after);
  void ShowProtector(const SkillRowValues& skill, After after);
  virtual void Fill(GrowthSkillRow& row, const SkillRowValues& skill, After after) = 0;
  virtual void FillLimitBreakSkill(GrowthSkillRow& row, const SkillRowValues& skill, After after) = 0;

  WIRED(GrowthSkillRow, questSkillDetailParts);
  WIRED(GrowthSkillRow, questSupportSkillDetailParts);
  WIRED(Image, punctuationLine001);
  WIRED(GrowthSkillRow, gvgSkillDetailParts);
  WIRED(Image, punctuationLine002);
  WIRED(GrowthSkillRow, gvgSupportSkillDetailParts);
  WIRED(Image, punctuationLine003);
  WIRED(GrowthSkillRow, limitBreakSkillDetailParts);
};

class CardSkillDetailParts : public GrowthSkillStack {
 public:
  void SetArtSkillDetailView() { ShowRows({}); }

 private:
  void Fill(GrowthSkillRow& row, const SkillRowValues& skill, GrowthSkillRow::AfterValues after) override {
    row.SetMerge(skill, after);
  }
  // A merge leaves it alone.
  void FillLimitBreakSkill(GrowthSkillRow& row, const SkillRowValues& skill, GrowthSkillRow::AfterValues) override {
    if (skill.level == 0)
      row.SetLimitBreakSkill(skill, nullptr);
    else
      row.SetMerge(skill, nullptr);
  }
};

class LimitBreakCardSkillDetailParts : public GrowthSkillStack {
 public:
  // Both give the number of rows that are shown.
  int SetArtSkillDetailView() {
    ShowRows({});
    return 0;
  }
  int SetAfterArtSkillDetailView() { return SetArtSkillDetailView(); }

 private:
  void Fill(GrowthSkillRow& row, const SkillRowValues& skill, GrowthSkillRow::AfterValues after) override {
    row.SetLimitBreak(skill, after);
  }
  void FillLimitBreakSkill(GrowthSkillRow& row, const SkillRowValues& skill,
                           GrowthSkillRow::AfterValues after) override {
    row.SetLimitBreakSkill(skill, after);
  }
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
    // On the side after, a name is marked when it was another skill before.
    void ShowWeapon(WeaponSkills skills, const WeaponSkills* before);
    void ShowProtector(SkillRowValues skill, const SkillRowValues* before);
    void ShowArt(ArtSkills arts, const ArtSkills* before);

   private:
    void HideRows();

    WIRED(SkillRow, questSkillDetailParts);
    WIRED(SkillRow, questSupportSkillDetailParts);
    WIRED(Image, gvgLine);
    WIRED(SkillRow, gvgSkillDetailParts);
    WIRED(Image, gvgSupportLine);
    WIRED(SkillRow, gvgSupportSkillDetailParts);
    WIRED(Image, limitBreakLine);
    WIRED(SkillRow, limitBreakSkillDetailParts);
  };

  WIRED(Side, beforeParts);
  WIRED(Side, afterParts);
};

}  // namespace Varek::View::Card
