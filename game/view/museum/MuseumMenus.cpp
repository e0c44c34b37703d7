/*
 * Sets up the museum's menus, above all the list of arcs, in which each arc shows either its
 * button or a cover. The arcs are handled in order, because the text on a cover depends on whether
 * the arc before it is open.
 */
#include "game/view/museum/MuseumMenus.h"

#include "game/config/LoadedConfig.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/model/quest_out_battle/area/QuestLibraryModel.h"

namespace Varek::View::Museum {

// Only this button depends on the setting; the other two aren't touched.
void MuseumTopMenuView::SetUI() { colosseumButton->GetObject().SetActive(LoadedConfig::IsReleaseReplay()); }

void MuseumLibraryMenuParts::Show(bool isOpen, const std::string& name, const std::string& coverText) {
  questButton->SetLabel(name);
  questButton->GetObject().SetActive(isOpen);
  questGreyOutBackGroundImageObj->SetActive(!isOpen);
  questGreyOutBackGroundText->GetObject().SetActive(!isOpen);
  questGreyOutBackGroundText->SetText(coverText);
}

// The first arc is always open. The last two show nothing before the game has them.
void MuseumLibraryMenuListView::Initialize(const Model::QuestOutBattle::QuestLibraryModel& library) {
  bool isOpen = true;
  for (int arc = 0; arc < std::ssize(museumLibraryMenuPartsList); arc++) {
    const auto group = static_cast<QuestMapGroupType>(arc + 1);
    const auto map = library.GetQuestMapModel(group);
    // Kept before isOpen is overwritten with the state of the present arc.
    const bool isBeforeOpen = isOpen;
    isOpen = arc == 0 || (map && map->questMapDataModel.IsOpen());
    museumLibraryMenuPartsList[arc]->GetObject().SetActive(map || group <= QuestMapGroupType::Real);
    // As groups count from 1, the index of an arc is also the group before it: at index 2 the
    // group is 3 and the cover speaks of 2.
    museumLibraryMenuPartsList[arc]->Show(isOpen, map ? map->varekQuestMapMstModel->name : "",
                                          SetGreyOutBackGroundText(isBeforeOpen, static_cast<QuestMapGroupType>(arc)));
  }
}

std::string MuseumLibraryMenuListView::SetGreyOutBackGroundText(bool isOpen, QuestMapGroupType type) {
  // Entry 0 is the text for an arc whose predecessor is still closed too.
  return QuestOutBattleDefine::NotReleasedTextNoList[isOpen ? static_cast<int>(type) : 0]();
}

}  // namespace Varek::View::Museum
