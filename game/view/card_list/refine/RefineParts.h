#pragma once
#include "game/model/card/CardListExtensionModel.h"
#include "game/view/card_list/ChoiceRow.h"

// The criteria of a filter popup that are plain switches.
namespace Varek::View::CardList {

// One criterion. It writes into the settings that it was given, and until then into some of its own.
class BaseCardPopupParts : public Component {
 public:
  using Settings = CardListExtensionModel;

  virtual void OnSetAllResetButton() {}
  virtual void SetButtonList(const Ptr<Settings>& model) {}

  // The player has turned something on, which the popup may have to weigh against its other criteria.
  Event<> onChosen;
};

// A criterion that is one row of buttons.
class RefineRow : public BaseCardPopupParts {
 public:
  void OnSetAllResetButton() override;
  void SetButtonList(const Ptr<Settings>& model) override;  // without settings everything is off
  void SwitchButtonList(int value, bool flag);
  virtual void SetValue(int value, bool isSelected) = 0;  // in the settings only
  int CountOn() const;

  WIRED_SELF(ChoiceRow, row);
  Event<> onChanged;

 protected:
  void OnCreate() override;
  virtual std::vector<int> Values() const = 0;
  virtual bool IsSelected(int value) const = 0;

  Ptr<Settings> settings = MakePtr<Settings>();

 private:
  void Show();
};

// A button for each entry of one family of the settings, in the entries' order.
template <auto Family>
class FamilyRow : public RefineRow {
 protected:
  using Entry = std::remove_reference_t<decltype(std::declval<Settings&>().*Family)>::key_type;

  auto& EntryOf(int value) const { return ((*settings).*Family).at(static_cast<Entry>(value)); }
  bool IsSelected(int value) const override { return Settings::IsOn(EntryOf(value)); }
  std::vector<int> Values() const override {
    std::vector<int> values;
    for (const auto& entry : (*settings).*Family) values.push_back(static_cast<int>(entry.first));
    return values;
  }
};

template <auto Family>
class SwitchRow : public FamilyRow<Family> {
 public:
  void SetValue(int value, bool isSelected) override { this->EntryOf(value) = isSelected; }
};

class AttributeParts : public SwitchRow<&CardListExtensionModel::isAttributeTypeDic> {};
class FavoriteWeponTypeParts : public SwitchRow<&CardListExtensionModel::isWeaponTypeDic> {};
class FavoriteProtectorTypeParts : public SwitchRow<&CardListExtensionModel::isProtectorTypeDic> {};
class RarityParts : public SwitchRow<&CardListExtensionModel::isRarityTypeDic> {};
class MaterialTypeParts : public SwitchRow<&CardListExtensionModel::isMaterialTypeDic> {};
class LockParts : public SwitchRow<&CardListExtensionModel::isLockTypeDic> {};
class SpecialEffectParts : public SwitchRow<&CardListExtensionModel::isSpecialEffectTypeDic> {};
class RaidSpecialEffectParts : public SwitchRow<&CardListExtensionModel::isRaidSpecialEffectTypeDic> {};
class InfiniteEvolutionParts : public SwitchRow<&CardListExtensionModel::isInfiniteEvolutionTypeDic> {};
class WeaponAnniversaryParts : public SwitchRow<&CardListExtensionModel::isWeaponAnniversaryTypeDic> {};
class ProtectorAnniversaryParts : public SwitchRow<&CardListExtensionModel::isProtectorAnniversaryTypeDic> {};

// One button, which gives a setting this value or none.
template <auto Setting, auto On = true>
class FlagRow : public RefineRow {
 public:
  void SetValue(int, bool isSelected) override { (*settings).*Setting = isSelected ? On : decltype(On)(); }
  bool IsSet() const { return (*settings).*Setting == On; }

 protected:
  std::vector<int> Values() const override { return {static_cast<int>(On)}; }
  bool IsSelected(int) const override { return IsSet(); }
};

class AcquiredParts : public FlagRow<&CardListExtensionModel::isAcquired> {};
class LimitBreakGachaTargetParts : public FlagRow<&CardListExtensionModel::isTarget> {};
class LimitBreakSameWeaponOnlyParts : public FlagRow<&CardListExtensionModel::isLimitBreakSameWeaponOnly> {};
class LimitBreakSameArtOnlyParts : public FlagRow<&CardListExtensionModel::isLimitBreakSameArtOnly> {};

// The two that exclude other criteria, also when they are loaded.
template <CardType Kind>
class OnlyKindRow : public FlagRow<&CardListExtensionModel::refineCardType, Kind> {
 public:
  void SetButtonList(const Ptr<CardListExtensionModel>& model) override {
    if (!model) return;
    RefineRow::SetButtonList(model);
    if (this->IsSet()) this->onChosen();
  }
};

class MaterialCardButtonParts : public OnlyKindRow<CardType::MergeMaterial> {};
class OnlyNightmareButtonParts : public OnlyKindRow<CardType::Art> {};

}  // namespace Varek::View::CardList
