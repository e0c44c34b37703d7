// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/unseen/ValueSheet.h"

namespace Varek::View::CardMerge {

// A sheet that fills itself when it starts.
class SampleSheet : public ValueSheet {
 protected:
  explicit SampleSheet(std::span<const Value> sample) : sample(sample) {}

  void OnStart() override { Fill(sample); }

 private:
  std::span<const Value> sample;
};

// Of a limit break.
struct LimitBreakStatusView : SampleSheet {
  LimitBreakStatusView();
};
struct LimitBreakSkillDetailParts : SampleSheet {
  LimitBreakSkillDetailParts();
};

// Of an evolution.
class EvolutionBaseCardStatus : public SampleSheet {
 public:
  EvolutionBaseCardStatus();
  void SetRarityImageString(const std::string& name) { SetImage("rarityImage", "Common/Card/", name); }
  void SetLevelMaxValueText(int levelMax);

 protected:
  void OnStart() override;
  std::string Complaint(const std::string& element) const override;
};
struct QuestSkillStatusView : SampleSheet {
  QuestSkillStatusView();
};
struct GvgSkillStatusView : SampleSheet {
  GvgSkillStatusView();
};
struct GvgSupportSkillStatusView : SampleSheet {
  GvgSupportSkillStatusView();
};
struct QuestSupportSkillStatusView : SampleSheet {
  QuestSupportSkillStatusView();
};
struct EvolutionSkillDetailParts : SampleSheet {
  EvolutionSkillDetailParts();
};
// Both cards in full. The elements of a side begin with "before" and "after".
class EvolutionDetailPopupParts : public ValueSheet {
 protected:
  void OnStart() override;
  std::string Complaint(const std::string& element) const override;
};
// All that one card's skills do.
class AfterEvolutionPopUpParts : public ValueSheet {
 public:
  void HideCommonCardSkillPopUp() { GetObject().SetActive(false); }

 protected:
  void OnStart() override;
  std::string Complaint(const std::string& element) const override;
};
using BeforeEvolutionPopUpParts = AfterEvolutionPopUpParts;

// The elements of one skill before and after an evolution, between which a layout's buttons switch.
class QuestSkillParts : public ValueSheet {
 public:
  void SetEvolutionValueChange(bool isEvolution);
  virtual void SetArtEvolutionValueChange(bool isEvolution);
  void SetEvolutionCardTypeView(CardType cardType);

 protected:
  virtual std::string Kind() const { return "QuestSkill"; }
  // Those of one side: "Sp" stands for the heading and the value.
  void ShowElements(bool isAfter, std::initializer_list<const char*> names, bool isShown);
};
class GvgSkillParts : public QuestSkillParts {
 public:
  void SetArtEvolutionValueChange(bool isEvolution) override;

 private:
  std::string Kind() const override { return "GvgSkill"; }
};
class QuestSupportSkillParts : public ValueSheet {
 public:
  void SetEvolutionValueChange(bool isEvolution);
};

class EvolutionCardSkillConfirmParts : public Component {
 public:
  void SetEvolutionValueChenge(bool isEvolution);

  WIRED(QuestSkillParts, questSkillParts);
  WIRED(GvgSkillParts, gvgSkillParts);
  WIRED(QuestSupportSkillParts, questSupportSkillParts);
};
class EvolutionCardStatusConfirmParts : public ValueSheet {
 public:
  void SetEvolutionValueChange(bool isEvolution);
};

}  // namespace Varek::View::CardMerge
