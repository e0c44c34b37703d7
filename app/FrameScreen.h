#pragma once
#include "app/SampleScreen.h"
#include "game/controller/common/BaseController.h"

// A screen between the header and the footer that all screens share. Its buttons show the masks.
namespace Sample {

class FrameScreen : public Varek::BaseController {
 protected:
  void OnStart() override;
  void HeaderCanvasAction() override;
  void OnHeaderGuildButtonClicked() override { OnShowPopup("HeaderJoinGuildPopup"); }

 private:
  void Load();
  void Download();
  Engine::Routine RunGauge();

  WIRED_LIST(QuestRow, quests, 5);
  WIRED(Engine::Button, downloadButton);
  WIRED(Engine::Button, loadButton);
};

}  // namespace Sample
