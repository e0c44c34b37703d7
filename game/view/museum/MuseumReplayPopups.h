/*
 * Builds three popups, to watch, release or rename a kept battle, from one template that joins a
 * popup base with an OK button. The popup's SetData unpacks the initial data and hands it to the
 * button, and the button's Execute later passes the ids to the handler. The popup keeps no copy of
 * its own, so SetData has to succeed before a press can name a battle.
 */
#pragma once
#include "engine/core/Log.h"
#include "game/event_handler/museum/MuseumEvents.h"
#include "game/view/gvg_out_battle/GvgFavoriteReplayPopUpParts.h"

// What the museum asks before it does something with a battle that the player keeps.
namespace Varek::View::Museum {

using namespace EventHandler::Museum;

// One struct serves all three popups, and a field that the caller leaves out stays 0.
struct MuseumReplayPopupData {
  int battleNum{}, gvgDataId{};
  int firestoreShardId{}, ownGuildId{};  // only to watch it
};

template <class Handler>
class MuseumReplayOkButton : public BaseButton<Handler> {
 public:
  void SetData(const MuseumReplayPopupData& value) { data = value; }

 protected:
  // Protected, because the Execute of each derived button reads it. All its ids are 0 until
  // SetData.
  MuseumReplayPopupData data;
};

class MuseumFavoriteReplaySceneOkButton : public MuseumReplayOkButton<IMuseumGoReplayScenePopupParts> {
 public:
  // MuseumReplayPopup logs this as Button::noDataText, so a class used as its Button must have
  // one.
  static constexpr const char* noDataText = "initialDataNull";

 private:
  void Execute(IMuseumGoReplayScenePopupParts& controller) override {
    controller.OnGoReplayOkButtonClicked(data.battleNum, data.gvgDataId, data.firestoreShardId, data.ownGuildId);
  }
};

class MuseumFavoriteReplayDataReleaseOkButton
    : public MuseumReplayOkButton<IMuseumFavoriteReplayDataReleasePopupParts> {
 public:
  static constexpr const char* noDataText = "MuseumFavoriteReplayDataReleaseOkButton initData Null";

 private:
  void Execute(IMuseumFavoriteReplayDataReleasePopupParts& controller) override {
    controller.OnReleaseOkButtonClicked(data.battleNum, data.gvgDataId);
  }
};

class MuseumFavoriteReplayRenameOkButton : public MuseumReplayOkButton<IMuseumFavoriteReplayReNamePopupParts> {
 public:
  static constexpr const char* noDataText = "MuseumFavoriteReplayRenameOkButton initData Null";

 private:
  // Defined in the source file, since it calls into MuseumFavoriteReplayPopupParts, which is not
  // yet complete here.
  void Execute(IMuseumFavoriteReplayReNamePopupParts& controller) override;
};

template <class Button, class Popup = PopupView>
class MuseumReplayPopup : public Popup {
 public:
  using InitialData = MuseumReplayPopupData;

  // Accepts only initial data that As can give as the expected struct. Otherwise it logs the
  // button's own text, leaves the button's data as it was and returns false.
  bool SetData(const BaseInitialData& data) override {
    const auto* battle = data.As<InitialData>();
    if (battle)
      okButton->SetData(*battle);
    else
      Log::Error(Button::noDataText);
    return battle;
  }

 private:
  WIRED(Button, okButton);
};

// What the watch and release popups have in common. Renaming builds on the label popup instead.
class MuseumReplayQuestion : public PopupView {
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, cancelButton);
};

class MuseumGoReplayScenePopupParts
    : public MuseumReplayPopup<MuseumFavoriteReplaySceneOkButton, MuseumReplayQuestion> {};
class MuseumFavoriteReplayDataReleasePopUpParts
    : public MuseumReplayPopup<MuseumFavoriteReplayDataReleaseOkButton, MuseumReplayQuestion> {};
// Its base supplies the label name that the rename button reads at the press.
class MuseumFavoriteReplayPopupParts
    : public MuseumReplayPopup<MuseumFavoriteReplayRenameOkButton, GvgOutBattle::FavoriteLabelPopup> {};

}  // namespace Varek::View::Museum

namespace Varek {
using View::Museum::MuseumFavoriteReplayDataReleasePopUpParts;
using View::Museum::MuseumFavoriteReplayPopupParts;
using View::Museum::MuseumGoReplayScenePopupParts;
}  // namespace Varek
