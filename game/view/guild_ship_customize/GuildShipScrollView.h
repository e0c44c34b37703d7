/*
 * Declares the list of ship parts from the whole tab down to the buttons in a cell. The scroll
 * view is the list's source and owns the entries; its rows hold a fixed number of cells, and each
 * cell keeps the one entry it shows. Buttons hold no data of their own and pass the cell's entry
 * to the screen's handler.
 */
#pragma once
#include "common/core/TargetObjectTasks.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ListView.h"
#include "game/event_handler/guild_ship_customize/IGuildShipCustomizeEventHandler.h"
#include "game/model/guild_ship_customize/GuildShipCustomizeDefine.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::GuildShipCustomize {

using namespace EventHandler::GuildShipCustomize;
using Define = GuildShipCustomizeDefine;
using Handler = IGuildShipCustomizeEventHandler;

// Handler stands twice because a click and a press are reported separately, here to the same
// interface.
class SelectPartsButton : public BaseButton<Handler, Handler> {
  void ExecuteClick(Handler& controller) override;
  void ExecutePress(Handler& controller) override;
};

class PartsDetailButton : public BaseButton<Handler> {
  void Execute(Handler& controller) override;
};

// A part or a series in a list, with the button that buys or describes it.
class CustomizeParts : public Component {
 public:
  // The data must not be null: the button is drawn from it without a check.
  void Initialize(Ptr<const CustomizeViewData> data, const SelectedParts& selectedParts, bool hasShipRight);
  void Reset();
  void ShowSelectedFrame(const SelectedParts& selectedParts);
  const ShownParts& Shown() const { return shown; }

 protected:
  void OnEnable() override;

 private:
  void ShowImage(const SpritePtr& image);
  void ShowDetailButton(bool hasShipRight);
  void DimActionButton(bool isDim);  // it can still be touched

  WIRED(SelectPartsButton, selectButton);
  WIRED(Image, itemImage);
  WIRED(Image, selectFrameImage);
  WIRED(PartsDetailButton, actionButton);
  WIRED(Text, priceText);
  PictureLoad imageLoad;
  // Empty after Reset; its picture follows the data once loaded.
  ShownParts shown;
  // The label's own shadow, to be put back when dimming ends.
  std::optional<TextStyle::Shadow> labelShadow;
};

// One row of the list. A task handed to it runs as the row's own and is stopped by its handle.
class CustomizePartsList : public Component, public LuskoCommon::ICoroutineFromTargetObjectEventHandler {
 public:
  TaskHandle StartCoroutineFromTargetObject(Routine task) override { return StartTask(std::move(task)); }
  void StopCoroutineFromTargetObject(const TaskHandle& task) override { task.Stop(); }

  WIRED_LIST(CustomizeParts, cells, Define::ListContentNum);
};

// The list of one tab.
class GuildShipScrollView : public Component, public IListSource {
 public:
  void Initialize(GuildShipPartsType partsType, CustomizeRows rows, const SelectedParts& selected, bool hasShipRight);
  void UpdateSelected(const SelectedParts& selected);
  void SetScrollerSize();  // takes the room of the sort area

  int CellCount(ListView&) override {
    // Rounds up so that a part-filled last row counts: with three cells to a row, seven entries
    // would give (7 + 2) / 3 = 3 rows, and no entries give 0.
    return (std::ssize(viewData) + Define::ListContentNum - 1) / Define::ListContentNum;
  }
  float CellSize(ListView&, int) override { return cellHeight; }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  WIRED(ListView, scroller);
  WIRED_TEMPLATE(CustomizePartsList, customizePartsList);
  WIRED(Text, noneListText);
  CustomizeRows viewData;
  SelectedParts selectedParts;
  bool hasShipRight = false;
  // Worked out from all the entries in Initialize, so each row has the same height.
  float cellHeight = 0;
};

}  // namespace Varek::View::GuildShipCustomize
