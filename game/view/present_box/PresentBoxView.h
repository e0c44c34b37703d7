/*
 * Declares the rows for single presents. PresentRow keeps the present and lays out its name,
 * comment, picture and deadline, and asks its subclass for the words of the deadline.
 * PresentBoxView adds a button for receiving, PresentStorageView adds the marks of selection.
 * PresentHistoryView stands apart from that base, since it shows when a present was received and
 * not how long it waits.
 */
#pragma once
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/present_box/PresentBoxButtons.h"

// The rows that show one present.
namespace Varek::View::PresentBox {

// What it is, who sent it, and how long it will wait.
class PresentRow : public Component {
 public:
  // Needs a present, so SetUI must have run first.
  int PresentDataId() const { return present->PresentDataId(); }

 protected:
  // The subclasses use these values as indexes into their text tables; keep the order in step with
  // them.
  enum class Unit { Minutes, Hours, Days };

  void Show(const Ptr<Model::PresentBox::PresentBoxDataModel>& model,
            const ObjectPartView::SpecialEffects& specialEffects = {});
  // The number comes with its colour.
  virtual std::string TimeLeftText(const std::string& number, Unit unit) const = 0;
  // Used in place of TimeLeftText when the present has no deadline.
  virtual std::string NoDeadlineText() const = 0;

  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, presentNameValueText);
  WIRED(Text, presentDetailValueText);
  WIRED(Text, dateTimeText);
  // Empty until Show, and replaced each time the row is given another present.
  Ptr<Model::PresentBox::PresentBoxDataModel> present;

 private:
  std::string DeadlineText() const;
};

class PresentBoxView : public PresentRow {
 public:
  // Opens the protected Show to callers, with the effects for the picture.
  void SetUI(const Ptr<PresentBoxDataModel>& model, const ObjectPartView::SpecialEffects& specialEffects) {
    Show(model, specialEffects);
  }

 private:
  std::string TimeLeftText(const std::string& number, Unit unit) const override;
  std::string NoDeadlineText() const override;

  WIRED(PresentBoxReceiveOneButton, receiveButton);
};

// One that can be picked for the warehouse.
class PresentStorageView : public PresentRow {
 public:
  void SetUI(const Ptr<Model::PresentBox::PresentBoxDataModel>& model) { Show(model); }
  void ShowSelectedNumber(int deckSelectCountValueNum);
  void HideSelectedNumber();
  void SetDisableImage(bool isDisable);

  Model::Card::CardType CardType() const;  // None for what is no card
  // Refers to the row's own pointer, so the result changes when the row is given another present.
  const auto& PresentBoxDataModel() const { return present; }
  Ref<Image> DisableImage() const { return disableImage; }

  // May be missing from the scene; check it before use.
  WIRED_OPTIONAL(Button, button);

 private:
  std::string TimeLeftText(const std::string& number, Unit unit) const override;
  std::string NoDeadlineText() const override;

  // Its presence decides whether the selection number is written at all.
  WIRED_OPTIONAL(Image, effectIconSelectImage);
  WIRED(Text, deckSelectCountValueText);
  WIRED_OPTIONAL(Image, disableImage);
};

// One that was received.
class PresentHistoryView : public Component {
 public:
  static constexpr const char* titleStr = "{0} x {1}";

  // Doesn't keep the present: all texts are written during the call.
  void SetUI(const PresentBoxDataModel& present);

 private:
  WIRED(Text, presentHistoryTitleText);
  WIRED(Text, presentHistoryDescriptionText);
  WIRED(Text, presentHistoryReceiveDateText);
};

}  // namespace Varek::View::PresentBox
