/*
 * Fills the pages of the stamp palette and shows one page at a time. SetStampIconList hides the
 * pages, has the one for the edit type filled on first use, and then shows it. Icons are copies of
 * a template, and each loads its own picture. Two flags in a page keep its stamps and its guild
 * titles from being added twice.
 */
#include "game/view/photo_editor/PhotoEditorStampIconListView.h"

#include <set>

#include "game/asset_bundle/guild_title/GuildTitleAssetLoader.h"
#include "game/asset_bundle/photo_editor/PhotoStampAssetLoader.h"

namespace Varek::View::PhotoEditor {

using Define = PhotoEditorDefineClass;

void PhotoEventStampIconView::SetIconImage(const std::string& resourceName) {
  Load(PhotoStampAssetLoader::LoadStampIconSprite(Define::menuIconAssetbundleName, resourceName));
}

void PhotoEventStampIconView::SetIconImage_GuildTitle(const GuildTitleMstModel& mst) {
  Load(GuildTitleAssetLoader::LoadGuildTitleSprite(mst));
}

void PhotoEventStampIconView::Load(RoutineOf<SpritePtr> load) {
  // The image stays hidden until its sprite arrives, and for good if the load yields none, so an
  // old or empty picture isn't shown.
  iconImage->SetEnabled(false);
  iconLoad.Start(this, std::move(load), [this](const SpritePtr& sprite) {
    if (!sprite) return;
    iconImage->SetSprite(sprite);
    iconImage->SetEnabled(true);
  });
}

void PhotoEventStampIconView::SetGrayoutButton(bool isGrayout) {
  grayoutImage->SetEnabled(isGrayout);
  banIcon->GetObject().SetActive(isGrayout);
  stampIconButton->SetInteractable(!isGrayout);
}

PhotoEventStampIconView& PhotoEditorStampIconListShow::AddIcon() {
  const auto icon = Instantiate(stampIcon, Content().Get());
  // The copy starts out in the template's state, so it is switched on and its lock cleared here.
  icon->GetObject().SetActive(true);
  icon->SetGrayoutButton(false);
  return *icon;
}

void PhotoEditorStampIconListShow::SetStampIconScrollView(const Define::StampKind& kind, bool isFreePhotoEditScene) {
  // Sets the flag and tests its old value in one step. Later calls change nothing, even with
  // another kind or scene flag.
  if (std::exchange(isAlreadySet, true)) return;
  // Ids start at 1 and include the count: three icons get 1, 2 and 3.
  for (int id = 1; id <= kind.icons.count; id++) {
    auto& icon = AddIcon();
    icon.SetIconImage(kind.icons[id]);
    icon.SetButtonID(id);
    // Limited stamps are locked outside the free photo scene and open within it.
    icon.SetGrayoutButton(!isFreePhotoEditScene && kind.IsLimited(id));
  }
}

void PhotoEditorStampIconListShow::SetStampIconScrollView_GuildTitle(const GuildTitleModels& guildTitleModelList) {
  // Has its own flag, because the page may already hold stamps when the titles are added.
  if (std::exchange(isAlreadyGuildTitleSet, true)) return;
  std::set<std::string> pictures;
  for (const auto& title : guildTitleModelList) {
    const auto& mst = title.guildTitleMstModel;
    // Titles with the same bundle and resource share one icon, which carries the id of the first
    // of them.
    if (!pictures.insert(mst->assetBundleName + "/" + mst->resourceName).second) continue;
    auto& icon = AddIcon();
    icon.SetIconImage_GuildTitle(mst);
    icon.SetButtonID(mst->guildTitleMstId);
    // The id is a guildTitleMstId here and could equal a stamp's number, so the button needs this
    // mark to tell them apart.
    icon.SetButtonIsGuildTitle(true);
  }
}

void PhotoEditorStampIconListView::SetStampIconList(EditType editType, const GuildTitleModels& guildTitleModelList) {
  for (const auto& page : stampIconList) page->GetObject().SetActive(false);
  // The edit type's number is the page's index; at() throws if there is no such page.
  const auto& page = stampIconList.at(static_cast<size_t>(editType));
  page->SetStampIconScrollView(Define::KindOf(editType), isFreePhotoEditScene);
  // Runs after the stamps, so on the Deco page the guild titles are added behind them.
  if (editType == EditType::Deco && isFreePhotoEditScene) page->SetStampIconScrollView_GuildTitle(guildTitleModelList);
  page->GetObject().SetActive(true);
}

}  // namespace Varek::View::PhotoEditor
