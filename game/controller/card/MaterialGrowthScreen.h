#pragma once
#include "game/controller/card/CardGrowthScreen.h"
#include "game/data/card/CardLimitBreakRecords.h"
#include "game/event_handler/card/CardGrowthInitialData.h"
#include "game/event_handler/card/MaterialEvents.h"

namespace Varek::Controller::Card {

// The base of the screens on which a card is fed with others and with items. They are chosen on a screen of their own,
// to which every tap on a place for them leads.
class MaterialGrowthScreen : public CardGrowthScreen, public IMaterialItemEventHandler {
 public:
  using InitialData = CardGrowthInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickMaterialItem(Ptr<MaterialModel> model) override { ChooseMaterials(); }
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;

 protected:
  explicit MaterialGrowthScreen(PageType pageType) : CardGrowthScreen(pageType) {}

  bool FindBase() override;
  virtual void ChooseMaterials();
  virtual BaseInitialData DetailData() const = 0;  // for the popup about the base
  std::vector<Data::Card::MaterialData> MaterialItems() const;
  // Says why there is no preview. OK begins anew, without materials.
  void TellRefusal(const std::string& reason, const std::string& usualReason);

  MaterialModels selectedMaterialModelList;

 private:
  int materialsBaseCardDataId = 0;
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::MaterialGrowthScreen;
}
