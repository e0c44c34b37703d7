#pragma once
#include "game/view/deck/job/JobParts.h"

namespace Varek::EventHandler::Deck {

// Of an empty slot there is no job.
class ISupportJobPartsClickEventHandler {
 public:
  virtual void OnClickSupportJob(int index, Ptr<CharacterModel> characterModel) = 0;
};

class ISupportJobPartsPressEventHandler {
 public:
  virtual void OnPressSupportJob(Ptr<CharacterModel> characterModel) = 0;
};

}  // namespace Varek::EventHandler::Deck

namespace Varek::View::Deck {

using EventHandler::Deck::ISupportJobPartsClickEventHandler;
using EventHandler::Deck::ISupportJobPartsPressEventHandler;

// The tile of a support job or of an empty slot for one.
class SupportJobParts : public JobTile<ISupportJobPartsClickEventHandler, ISupportJobPartsPressEventHandler> {
 public:
  using Job = Ptr<CharacterModel>;
  enum class BackgroundType { None, Empty, Add };
  enum class OverlayType { None, BaseJob, Edit };
  enum class SelectedIconType { None, Equip };
  struct Role {
    bool isBaseCharacter{};   // the deck's main job
    bool isEditCharacter{};   // in the slot that is being edited
    bool isSelected{};        // in any slot
    bool isDeckSetConfirm{};  // the deck is only looked at
  };

  void Initialize(Job job, Role role);
  void InitializeMultiSupportJobSelect(Job job, bool isBaseCharacter, bool isSelected);
  void SetJobLevelValueNumText(const Job& job);
  void SetImage(const Job& job, Role role);
  void SetBackgroundImage(BackgroundType type);
  void SetOverlayImage(OverlayType type);
  void SetSelectedImage(SelectedIconType type) { Card::ShowPart(selectedIconImage, type == SelectedIconType::Equip); }
  void SetButtonInteractable(const Job& job, bool isDeckSetConfirm) { SetInteractable(job || !isDeckSetConfirm); }
  void ShowSelectedNumber(int number);
  void HideSelectedNumber();
  bool IsCharacterId(int id) const { return characterModel && characterModel->CharacterMstId() == id; }

 protected:
  void ExecuteClick(ISupportJobPartsClickEventHandler& controller) override;
  void ExecutePress(ISupportJobPartsPressEventHandler& controller) override {
    controller.OnPressSupportJob(characterModel);
  }

 private:
  WIRED(Image, emptyIconImage);
  WIRED(Image, addIconImage);
  WIRED(Image, selectedIconImage);
  WIRED(Text, overlayText);
  WIRED(Card::CardTileLabel, jobSelectFrame);
};

// The grid from which support jobs are chosen.
class SupportJobPartsList : public Component {
 public:
  using Ids = std::vector<int>;  // of the masters

  void Initialize(const CharacterModels& jobs, int baseCharacterDataId, int selectSupportCharacterMstId,
                  const Ids& selected);
  void InitializeMultiSupportJobSelect(const CharacterModels& jobs, int baseCharacterDataId, const Ids& selected);
  void SetCountValueView(const Ids& selected);

 private:
  WIRED_TEMPLATE(SupportJobParts, jobPartsTemplate);
  std::vector<Ref<SupportJobParts>> jobPartsList;
};

}  // namespace Varek::View::Deck

namespace Varek {
using EventHandler::Deck::ISupportJobPartsClickEventHandler;
using EventHandler::Deck::ISupportJobPartsPressEventHandler;
using View::Deck::SupportJobParts;
using View::Deck::SupportJobPartsList;
}  // namespace Varek
