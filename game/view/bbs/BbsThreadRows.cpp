/*
 * Fills the rows of the two thread lists. Each scroller keeps the page it is given, but a row is
 * filled from the stored thread through AsItIsNow, so a mark or a count changed since then shows
 * when the row is next filled. RowOf finds a row by the Id that its Setup wrote. The older rows
 * grow with their titles, while the guilds' rows cut long comments instead.
 */
#include "game/view/bbs/BbsThreadRows.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "engine/render/text/TextLines.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/config/bbs/BbsConfig.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LanguageUserCodeData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"
#include "game/view/common/ShownPictures.h"

namespace Varek::View::Bbs {

namespace {

// Without a sprite the image is switched off, so it doesn't stand there blank.
void ShowIfAny(Image& image, const SpritePtr& sprite) {
  image.SetSprite(sprite);
  image.GetObject().SetActive(static_cast<bool>(sprite));
}

// Only visible cells are searched: a thread on the page but scrolled out of sight gives an empty
// reference, which callers have to expect.
template <class Row>
Ref<Row> FindRow(const ListView& list, int threadId) {
  for (const auto& cell : list.VisibleCells())
    if (const auto row = cell.object->GetComponent<Row>(); row && row->Id == threadId) return row;
  return {};
}

// The player may have marked it since the list was made.
BbsThreadModel AsItIsNow(const BbsThreadModel& thread) {
  const auto stored = BbsThreadRepository::GetByBbsThreadDataId(thread.Id());
  // A thread that is no longer stored is shown as it was in the list.
  return stored ? *stored : thread;
}

}  // namespace

// --- The older board

void BbsThreadFavoriteButton::Setup(int id, bool isFavorite) {
  Id = id;
  SetFavorite(isFavorite);
}

void BbsThreadFavoriteButton::SetFavorite(bool isFavorite) {
  IsFavorite = isFavorite;
  favoriteImage->GetObject().SetActive(isFavorite);
  favoriteText->SetText(LocalizationManager::LocalizeScript(isFavorite ? "解除" : "登録"));
}

void BbsThreadFavoriteButton::Execute(IBbsFavoriteThreadEventHandler& controller) {
  // The button changes before the handler is told, and the handler gets the new state: a click on
  // an unmarked thread sends true. SetFavorite alone tells nobody, so it can also put the button
  // back.
  SetFavorite(!IsFavorite);
  controller.OnClickFavoriteThread(Id, IsFavorite);
}

void BbsThreadIcon::SetImage(int iconId) {
  const auto& sprites = iconSpriteList.Get();
  // With five sprites the ids 0 to 4 are known; a negative or larger one is logged and hides the
  // image.
  const bool isKnown = iconId >= 0 && iconId < std::ssize(sprites);
  if (!isKnown) Log::Warning("no icon image");
  ShowIfAny(*image, isKnown ? SpriteSource::Find(sprites[static_cast<size_t>(iconId)]) : nullptr);
}

void BbsThreadListItemView::Setup(const BbsThreadModel& model) {
  Id = model.Id();
  threadTitleText->SetText(WithoutEffect(model.Title()));
  updatedTimeText->SetText(LocalizeUtils::WriteDay(model.UpdatedTime(), "M/d H:mm"));
  threadListIconImage->SetImage(model.IconId());
  favoriteButton->Setup(Id, model.IsFavorite());
  replyCountText->SetText(ToStringExtand::ToStringWithComma(model.ReplyCount()));
  languageText->SetText(Format("[{0}]", LanguageUserCodeData::GetLanguageUserCodeName(
                                            static_cast<LanguageUserCode>(model.LanguageUserCode()), true)));
  showReplyButton->Setup(Id, 0);
}

float BbsThreadListItemView::HeightFor(const BbsThreadModel& model) const {
  const Vector2 room = threadTitleText->GetObject().GetTransform().Size();
  // Measures the same stripped title that Setup writes. A title of 52 in a room of 20 adds 32 to
  // the default height; a short one takes nothing off.
  const float title = TextLayout::PreferredSize(WithoutEffect(model.Title()), threadTitleText->Style(), room.x).y;
  return Config::BbsConfig::DefaultThreadCellHeight + std::max(0.0f, title - room.y);
}

void BbsThreadScroller::ShowThreads(Threads shown) {
  threads = std::move(shown);
  SetSource(this);
}

Ref<SceneObject> BbsThreadScroller::CellAt(ListView&, int index) {
  const auto row = TakeCell(Ref<BbsThreadListItemView>(itemView));
  row->Setup(AsItIsNow(threads[static_cast<size_t>(index)]));
  return &row->GetObject();
}

Ref<BbsThreadListItemView> BbsThreadScroller::RowOf(int threadId) const {
  return FindRow<BbsThreadListItemView>(*this, threadId);
}

// --- The guilds' board

void BbsThreadListItemViewNew::Setup(const BbsThreadModel& model, const Ptr<GuildModel>& guildModel) {
  Id = model.Id();
  UserName = model.UserName();
  userNameText->SetText(WithoutEffect(UserName));
  const DateTime time = model.UpdatedTime();
  updatedTimeText->SetText(Format("{0} {1}", time.ToString(DateUtil::GetDateFormat(LocalizationManager::Language())),
                                  time.ToString("HH:mm")));
  SetIcon(model);
  replyCountText->SetText(ToStringExtand::ToStringWithComma(model.ReplyCount()));
  commentText->SetText(ShapeComment(WithoutEffect(model.Description()), commentText->Style(),
                                    commentText->GetObject().GetTransform().Size().x));
  // SetButtons may replace this 0 with a guild's id, so it has to come after. It also reads Id and
  // UserName, which are set at the top.
  showReplyButton->Setup(Id, 0);
  SetButtons(model, guildModel);
}

void BbsThreadListItemViewNew::SetIcon(const BbsThreadModel& model) {
  // A load for the thread shown here before could otherwise end after the new one and replace its
  // icon.
  iconLoad.Stop();
  const auto& poster = model.BbsUserDataRecord();
  if (!poster) {
    ShowIfAny(*threadListIconImage, nullptr);
    return Log::Warning("UserDataがみつかりません");
  }
  const int character = poster->currentCharacterMstId;
  ShownPictures::Load(
      iconLoad, this, "icon " + std::to_string(character),
      CharacterAssetLoader::LoadCharacterIconSprite(CharacterModelRepository::GetByCharacterMstId(character)),
      [this](const SpritePtr& sprite) { ShowIfAny(*threadListIconImage, sprite); });
}

void BbsThreadListItemViewNew::SetButtons(const BbsThreadModel& model, const Ptr<GuildModel>& guildModel) {
  const bool isOwn = model.IsOwn(), isRecruiting = model.Category() == BbsThreadCategoryType::GuildRecruit;
  const int guild = model.GuildDataId();
  // Without a guild this is false, so recruiting threads offer the join button. If the player's
  // guild is 7, a recruiting thread of guild 7 offers neither joining nor reporting.
  const bool isOfOwnGuild = isRecruiting && guildModel && guildModel->GuildDataModel().guildDataId == guild;
  reportButton->Setup(Id, UserName);
  SetThreadReportButtonActive(!isOwn && !isOfOwnGuild && !model.IsReport());
  joinButton->GetObject().SetActive(isRecruiting && !isOfOwnGuild);
  recruitButton->GetObject().SetActive(!isRecruiting && !isOwn);
  recruitButton->SetGuildInvitationUserData(model.UserId(), UserName);
  joinButton->SetJoinRequestGuildDataId(guild);
  if (isRecruiting && !isOfOwnGuild && guild > 0) showReplyButton->Setup(Id, guild);
}

std::string BbsThreadListItemViewNew::ShapeComment(const std::string& comment, const TextStyle& style, float width) {
  constexpr float roomForAll = 10'000;
  // The height has to be ample, so that lines aren't lost before they are counted.
  const auto layout = TextLayout::Of(comment, style, {width, roomForAll});
  const auto starts = LineStarts(*layout);
  if (std::ssize(starts) <= MaxCommentLines) return comment;
  // Cuts where the last allowed line would begin and leaves that line for the dots. If
  // MaxCommentLines were 3, a comment of five lines would keep two and have "..." as its third.
  std::string shown = Substring(comment, 0, starts[MaxCommentLines - 1]);
  // A wrapped line has no break of its own and needs one; after a break that the player typed, a
  // second would leave an empty line.
  if (!shown.ends_with('\n')) shown += '\n';
  return shown + "...";
}

void BbsThreadScrollerNew::ShowThreads(std::vector<BbsThreadModel> threads, Ptr<GuildModel> guildModel) {
  // Counted before the call, since the lambda's capture moves the vector away and arguments are
  // evaluated in no fixed order.
  const int count = static_cast<int>(threads.size());
  Show(Ref<BbsThreadListItemViewNew>(itemView), count,
       [threads = std::move(threads), guildModel](BbsThreadListItemViewNew& row, int index) {
         row.Setup(AsItIsNow(threads[static_cast<size_t>(index)]), guildModel);
       });
}

Ref<BbsThreadListItemViewNew> BbsThreadScrollerNew::RowOf(int threadId) const {
  return FindRow<BbsThreadListItemViewNew>(*this, threadId);
}

}  // namespace Varek::View::Bbs
