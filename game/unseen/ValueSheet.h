// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/card/CardModel.h"

// Sheets of values for layouts, which no screen has. Most only know how to show a sample.
namespace Varek::View::CardMerge {

// Its elements are children with the names of their values, "levelValueText" for one, and exist once they are written.
// A number below 1 and an empty text are no values: the log says so, and the element stays as it was.
class ValueSheet : public Component {
 public:
  struct Value {
    const char* element;
    int before{}, after{};   // of a pair, the one after is marked when it is shown
    bool isAfter{};          //
    const char* words = "";  // in place of numbers
    const char* prefix = "";
  };

  void Set(const Value& value);
  void Set(const std::string& element, int number) { Set({element.c_str(), number, number}); }
  void Set(const std::string& element, bool isSetMaterial, int before, int after);
  void Set(const std::string& element, const std::string& words);
  void SetImage(const std::string& element, const std::string& folder, const std::string& name);
  // Without a total the gauge is full. A prefix names one of several gauges, whose percentage shows as well.
  void SetExpPercentGaugeBar(float value, float total, const std::string& prefix = "");

  std::string Words(const std::string& element) { return Element<Text>(element).GetText(); }
  SceneObject& ObjectNamed(const std::string& element);

 protected:
  virtual std::string Write(const std::string& element, int number) const { return std::to_string(number); }
  virtual bool TakesNoWords(const std::string& element) const { return false; }  // writes an empty text, too
  virtual std::string Complaint(const std::string& element) const { return "値が存在しない"; }

  void Fill(std::span<const Value> values);
  void SetGaugeSize(float width, float height) {
    gaugeWidth = width;
    gaugeHeight = height;
  }

 private:
  template <class T>
  T& Element(const std::string& element) {
    return *ObjectNamed(element).NeedComponent<T>();
  }

  float gaugeWidth = 198, gaugeHeight = 17;
};

// A card's values on the screens of its growth.
class CardStatus : public ValueSheet {
 public:
  void SetBeforeLevelValueText(int level, int maxLevel);
  void SetAfterLevelValueText(int level, int maxLevel);
  void SetEvolutionCountImage(int count) { ShowPips("evolutionOnIconList", count); }
  void SetLimitBreakCountImage(int count) { ShowPips("limitBreakOnIconList", count); }

  // Samples of one layout each.
  void SetMaterialSelectionFooterView();
  void SetEvolutionViewType();
  void SetLimitBreakViewType();
  void SetCardMergeViewType() { SetLimitBreakViewType(); }
  void SetLimitBreakConfirmViewType();
  void SetCardMergeDetailConfirmViewType();
  void SetCardDetailWeponViewType();
  void SetCardDetailArtViewType();

 private:
  void ShowPips(const std::string& list, int count);
  void ShowDetails(const char* name, const char* rarity, const std::string& folder, const char* picture);
};

// One skill of it, in short.
class OneSkillDetailView : public Component {
 public:
  void SetUI(const Model::Skill::SkillMstModel& skillMstModel);

 private:
  WIRED(Text, skillNameText);
  WIRED(Text, skillSpText);
  WIRED(Text, skillTypeText);
  WIRED(Text, skillDescriptionText);
  WIRED_OPTIONAL(SceneObject, medalExchangePart);
};

// The same for its skills. "Gvg" means the front skill, "GvgSupport" the auto skill.
class CardSkillStatus : public ValueSheet {
 public:
  void Initialize() { SetMaterialSelectionFooterView(); }
  void SetUI(const CardModel& cardModel);  // those of a weapon; one that it hasn't got is hidden
  // Two cards side by side. There may be none on the first side.
  void SetDeckStatusConfirmViewType(const CardModel* baseCardModel, const CardModel& newCardModel);

  void SetMaterialSelectionFooterView();
  void SetEvolutionViewType();
  void SetLimitBreakViewType();
  void SetCardMergeViewType() { SetLimitBreakViewType(); }
  void SetLimitBreakConfirmViewType();
  void SetCardMergeDetailConfirmViewType();
  void SetDeckSkillDetailConfirmViewType();
  void SetCardDetailWeponViewType();
  void SetCommonCardSkillPopUpViewType();
  void SetCommonArtSkillPopUpViewType();

 private:
  enum Part {
    Names = 1,
    Levels = 2,
    MaxLevels = 4,
    Gauges = 8,
    Use = 16,
    Times = 32,
    Areas = 64,
    Details = 128,
    Headings = 256
  };

  std::string Write(const std::string& element, int number) const override;
  bool TakesNoWords(const std::string& element) const override;
  void Show(int parts, bool isAfter = false);
  void ShowBothSides(int parts);
  void ShowSide(const std::string& side, const CardModel& card);

  WIRED(OneSkillDetailView, questSkillDetailView);
  WIRED(OneSkillDetailView, mainSkillDetailView);
  WIRED(OneSkillDetailView, autoSkillDetailView);
};

class LimitBreakConfirmParts : public Component {
 public:
  CardMerge::CardSkillStatus& SkillStatus() { return *cardSkillStatus; }
  void Initialize() {
    cardSkillStatus->SetLimitBreakConfirmViewType();
    cardStatus->SetLimitBreakConfirmViewType();
  }

 private:
  WIRED(CardStatus, cardStatus);
  WIRED(CardSkillStatus, cardSkillStatus);
};

}  // namespace Varek::View::CardMerge
