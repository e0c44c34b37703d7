/*
 * Builds the pages of stamp buttons anew at each Show and starts loading their pictures. The
 * member waiting counts those still to come; AwaitPictures watches it and then runs the callback.
 */
#include "game/view/chat/ChatStampPalette.h"

#include "engine/core/Time.h"
#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Chat {

void ChatStampPalette::Show(const std::vector<ChatStampMstModel>& stamps, Callback<> callback) {
  auto& pager = *chatStampScrollViewSnapSelector;
  // Goes through a copy of the children, as destroying a page changes the list itself.
  for (auto* page : std::vector(pager.Content()->Children())) page->DestroyNow();
  // Rounds up, with at least one page: 0 and 10 stamps give 1, 11 give 2.
  const int count = static_cast<int>(stamps.size()), pages = std::max(count - 1, 0) / stampPageNum + 1;
  const float width = pager.GetObject().GetTransform().Size().x * static_cast<float>(pages);
  pager.Content()->GetTransform().SetSizeDelta({width, 0});
  pager.HorizontalPages = pages;
  waiting = 0;
  Ref<Page> page;
  for (int place = 0; place < count; place++) {
    if (place % stampPageNum == 0) {
      page = Instantiate(pageTemplate, pager.Content().Get());
      page->GetObject().SetActive(true);
    }
    const auto button = Instantiate(page->stampTemplate, &page->GetObject());
    button->GetObject().SetActive(true);
    button->stampImage->GetObject().SetActive(false);
    button->SetInteractable(static_cast<bool>(stamps[place]));
    // The button stays, but can't be tapped, so that the stamps after it keep their places.
    if (!stamps[place]) continue;
    waiting++;
    // The place counts through all pages: the first button of the second page sends 10.
    button->onClick.Add([this, place] { onTap(place); });
    button->load.Start(this, ChatAssetLoader::LoadStampSprite(stamps[place]), [this, button](const SpritePtr& sprite) {
      // Counted down before the tests, so that a missing picture doesn't hold up the callback.
      waiting--;
      if (!sprite || !button || !button->stampImage) return;
      button->stampImage->SetSprite(sprite);
      button->stampImage->GetObject().SetActive(true);
    });
  }
  pager.AddInfiniteScrollSnapHandler();
  if (callback) CurrentScreen::Run(AwaitPictures(this, std::move(callback)));
}

// The panel is closed meanwhile, so the screen waits for it.
Routine ChatStampPalette::AwaitPictures(Ref<ChatStampPalette> palette, Callback<> callback) {
  constexpr double patience = 3;
  const double end = Time::Now() + patience;
  // The palette may be destroyed during the wait, so it is tested here and again before the
  // callback.
  co_await Until([&] { return !palette || palette->waiting <= 0 || Time::Now() >= end; });
  if (palette) callback();
}

}  // namespace Varek::View::Chat
