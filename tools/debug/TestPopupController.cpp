/*
 * Gives one wired button its question, an object id and a callback for each choice when the scene
 * starts.
 */
#include "engine/core/Log.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common/popup/PopupButtons.h"

namespace Varek::Controller::Test {

// The scene "TestPopup": the common question about an object.
class TestPopupController : public BaseController {
 private:
  void OnStart() override {
    constexpr int objectId = 3;
    // The callbacks get the id as an argument, so they capture nothing and just log it.
    popupButton->Init(
        "OHhhh!!!!Yeahhhhhhh!!!!\nHeyyyyy!!!!", objectId, [](int id) { Log::Debug("OK {}", id); },
        [](int id) { Log::Debug("Cancel {}", id); });
  }

  WIRED(ShowGeneralPagePopupButton, popupButton);
};

DEVELOPER_SCENE("TestPopup", TestPopupController);

}  // namespace Varek::Controller::Test
