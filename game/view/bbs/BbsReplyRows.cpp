/*
 * Fills a list row with a reply or with the words that opened a thread, and feeds the list of such
 * rows. The scroller keeps its own copies of the replies, turns a list index into a reply or the
 * thread, and asks its template row for heights. Both Setup overloads choose the visible parts
 * through Show, write the texts and the icon through ShowPoster, and then hand ids to the buttons.
 * HeightFor has to measure the same text that Setup writes, or a row wouldn't fit its words.
 */
#include "game/view/bbs/BbsReplyRows.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "engine/render/text/TextLayout.h"
#include "engine/ui/layout/Placement.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/model/bbs/BbsUserDataRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"
#include "game/view/common/ShownPictures.h"

namespace Varek::View::Bbs {

namespace {

template <class... Parts>
void ShowIf(bool isShown, const Parts&... parts) {
  (parts->GetObject().SetActive(isShown), ...);
}

// The notice in the place of a deleted one has a colour of ours.
std::string CommentOf(const BbsReplyModel& reply) {
  return reply.IsDeleted() ? reply.GetComment() : WithoutEffect(reply.GetComment());
}

// A deleted reply keeps its footer as long as it has answers to count. The player's own reply gets
// one only once it has been answered.
bool HasFooter(const BbsReplyModel& reply) {
  return reply.ReceiveCount() != 0 || (!reply.IsDeleted() && !reply.IsOwn());
}

}  // namespace

std::string BbsReplyListItemView::TimeText(DateTime time, bool isDeleted) {
  const auto language = LocalizationManager::Language();
  const bool isOld = time <= ServerTime::Now().AddYears(-1);
  // The full format is taken when just one of the two flags holds. A reply from last week gets the
  // short date and the time, one from two years ago the full date alone, and a deleted one from
  // last week the full date and the time.
  const std::string day =
      time.ToString(isOld != isDeleted ? DateUtil::GetFullDateFormat(language) : DateUtil::GetDateFormat(language));
  return isOld && !isDeleted ? day : day + time.ToString(" HH:mm");
}

// Sets its parts both on and off, so a row that is set up again keeps none that its new content
// lacks. Fields that a caller leaves out of Shown are false, which is how a thread hides the parts
// meant for replies and a reply those meant for threads.
void BbsReplyListItemView::Show(const Shown& parts) {
  const auto& backs = bgImageList.Get();
  // If the scene gives too few backgrounds, the image keeps the one it has.
  if (const size_t back = parts.isOwn ? 0 : 1; back < backs.size())
    bbsBgImage->SetSprite(SpriteSource::Find(backs[back]));
  bbsCommentFooter->SetActive(parts.hasFooter);
  ShowIf(parts.hasFooter, replyCountValueText);
  ShowIf(parts.isAnswer, bbsReplyUserButton);
  ShowIf(parts.canDelete, deleteButton);
  ShowIf(parts.canReport, replyReportButton);
  ShowIf(parts.canAnswer, conversationButton);
  ShowIf(parts.canShowConversation, showConversationButton);
  ShowIf(parts.canReportThread, threadReportButton);
  ShowIf(parts.canJoin, guildJoinButton);
  ShowIf(parts.canRecruit, guildRecruitButton);
}

void BbsReplyListItemView::ShowPoster(int userId, const std::string& name, const std::string& time,
                                      const std::string& comment, bool isAlone) {
  userNameValueText->SetText(name);
  createTimeValueText->SetText(time);
  bbsCommentValueText->SetText(comment);
  Transform& room = bbsCommentValueText->GetObject().GetTransform();
  const float height = TextLayout::PreferredSize(comment, bbsCommentValueText->Style(), room.Size().x).y;
  // The difference is negative when the words need more than the present room: 30 - 90 = -60 makes
  // it taller. It is taken from the present size, so it also fits a row that was resized before.
  ShortenAtBottom(room, room.Size().y - height);
  bbsIconParts->SetUserId(userId);
  userNameButton->SetUp(userId);

  // A load begun for the previous poster could otherwise end late and put the wrong picture here.
  // The icon then stays hidden until a sprite arrives, and for good if the poster is unknown or
  // the load gives none.
  iconLoad.Stop();
  ShowIf(false, replyListIconImage);
  const auto poster = BbsUserDataRepository::GetByUserId(userId);
  if (!poster) return Log::Warning("{}UserDataがみつかりません", isAlone ? Format("userId: {0}の", userId) : "");
  const int character = poster->currentCharacterMstId;
  ShownPictures::Load(
      iconLoad, this, "small " + std::to_string(character),
      CharacterAssetLoader::LoadCharacterSSprite(CharacterModelRepository::GetByCharacterMstId(character)),
      [this](const SpritePtr& sprite) {
        if (!sprite) return;
        replyListIconImage->SetSprite(sprite);
        ShowIf(true, replyListIconImage);
      });
}

void BbsReplyListItemView::Setup(const BbsReplyModel& model, bool readOnlyItem) {
  // A deleted reply offers no action at all. A read-only one can still be deleted or reported, but
  // not answered or followed into its conversation.
  const bool isThere = !model.IsDeleted(), isOwn = model.IsOwn(), isAnswer = isThere && model.IsChildReply();
  Show({.isOwn = isOwn,
        .hasFooter = HasFooter(model),
        .isAnswer = isAnswer,
        .canDelete = isThere && isOwn,
        .canReport = isThere && !isOwn && !model.IsReported(),
        .canAnswer = isThere && !isOwn && !readOnlyItem,
        .canShowConversation = isThere && model.ReceiveCount() != 0 && !readOnlyItem});
  ShowPoster(model.UserId(), Format("【{0}】{1}", model.Number(), WithoutEffect(model.UserName())),
             TimeText(model.CreatedTime(), model.IsDeleted()), CommentOf(model), false);
  constexpr int most = 999;
  // 999 is still written out; 1000 becomes "999+".
  replyCountValueText->SetText(model.ReceiveCount() > most ? "999+"
                                                           : ToStringExtand::ToStringWithComma(model.ReceiveCount()));
  if (isAnswer) bbsReplyUserButton->SetLabel(model.GetReplyUserText());
  bbsReplyUserButton->SetUp(readOnlyItem ? 0 : model.ToNumber());
  deleteButton->SetUp(model.Id());
  replyReportButton->Setup(model.Id(), model.UserName());
  conversationButton->SetUp(model.Id(), model.Number());
  showConversationButton->SetUp(model.Id(), model.Number());
}

void BbsReplyListItemView::Setup(const BbsThreadModel& thread, bool isAlone) {
  const bool isOwn = thread.IsOwn(), isRecruiting = thread.Category() == BbsThreadCategoryType::GuildRecruit;
  // At most one of the two guild buttons shows: joining on a recruiting thread, inviting on
  // others. Neither shows on the player's own thread.
  const bool isOfGuilds =
      !isOwn && !isAlone && ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockBbsRepair);
  Show({.canReportThread = !isOwn && !thread.IsReport(),
        .canJoin = isOfGuilds && isRecruiting,
        .canRecruit = isOfGuilds && !isRecruiting});
  ShowPoster(thread.UserId(), WithoutEffect(thread.UserName()), TimeText(thread.CreatedTime()),
             WithoutEffect(thread.Description()), isAlone);
  threadReportButton->Setup(thread.Id(), thread.UserName());
  guildRecruitButton->SetGuildInvitationUserData(thread.UserId(), thread.UserName());
  guildJoinButton->SetJoinRequestGuildDataId(thread.GuildDataId());
}

float BbsReplyListItemView::HeightFor(const BbsReplyModel& model) const {
  // The player's own reply without answers has no footer, yet its delete button needs that height.
  return HeightFor(CommentOf(model), HasFooter(model) || (model.IsOwn() && !model.IsDeleted()));
}
float BbsReplyListItemView::HeightFor(const BbsThreadModel& thread) const {
  return HeightFor(WithoutEffect(thread.Description()), !thread.IsOwn());
}

// In the scene data the comment has room for a line and the buttons stand below it.
float BbsReplyListItemView::HeightFor(const std::string& comment, bool hasButtons) const {
  // These are the sizes of the row this is called on, so it has to be one that ShowPoster hasn't
  // resized, such as the scroller's template. With a row of 120, room for 30 and words of 90, the
  // result is 120 + 60 = 180; without buttons a footer of 40 comes off, leaving 140.
  const Vector2 room = bbsCommentValueText->GetObject().GetTransform().Size();
  const float words = TextLayout::PreferredSize(comment, bbsCommentValueText->Style(), room.x).y;
  const float buttons = hasButtons ? 0 : bbsCommentFooter->GetTransform().Size().y;
  return GetObject().GetTransform().Size().y + std::max(0.0f, words - room.y) - buttons;
}

// --- The list

void BbsReplyScroller::ShowReplies(Replies shown, Ptr<BbsThreadModel> shownThread, bool readOnlyItem) {
  // All three are set before SetSource, since CellCount, CellSize and CellAt read them.
  replies = std::move(shown);
  thread = std::move(shownThread);
  isReadOnly = readOnlyItem;
  SetSource(this);
}

void BbsReplyScroller::JumpToReply(int number) {
  // Numbers are compared, not counted, so replies missing from the list don't shift the target. An
  // unknown number leaves the list where it is.
  for (int index = 0; index < CellCount(*this); index++)
    if (const auto* reply = ReplyAt(index); reply && reply->Number() == number) return JumpTo(index);
}

const BbsReplyModel* BbsReplyScroller::ReplyAt(int index) const {
  // With a thread, index 0 gives -1 and so no reply, and index 3 gives replies[2]. Without one the
  // index is used as it is, so a valid index gives null only when there is a thread for the
  // callers to use instead.
  const int place = index - (thread ? 1 : 0);
  return place < 0 ? nullptr : &replies[static_cast<size_t>(place)];
}

float BbsReplyScroller::CellSize(ListView&, int index) {
  const auto* reply = ReplyAt(index);
  return reply ? itemView->HeightFor(*reply) : itemView->HeightFor(*thread);
}

Ref<SceneObject> BbsReplyScroller::CellAt(ListView&, int index) {
  const auto row = TakeCell(Ref<BbsReplyListItemView>(itemView));
  if (const auto* reply = ReplyAt(index)) {
    row->Setup(*reply, isReadOnly);
  } else {
    row->Setup(*thread, isReadOnly);
  }
  return &row->GetObject();
}

void BbsReplyScroller::ReadAgain() {
  // A reply that is no longer stored keeps its last known copy. Resize comes after all of this, as
  // a changed comment or a deletion can change a row's height.
  for (auto& reply : replies)
    if (const auto stored = BbsReplyRepository::GetByBbsReplyDataId(reply.Id())) reply = *stored;
  if (thread)
    // In its place, as the page shows it again after others.
    if (const auto stored = BbsThreadRepository::GetByBbsThreadDataId(thread->Id())) *thread = *stored;
  Resize();
}

}  // namespace Varek::View::Bbs
