/*
 * Stores the group and type of the gacha page that is open, and from them sets the title of the
 * bar above it. The title is worked out only when a title method is called, so callers store group
 * and type first and then ask for the title. The two return buttons are switched separately.
 */
#include "game/view/gacha/GachaPageSubjectView.h"

#include "game/config/gacha/GachaDefine.h"

namespace Varek::View::Gacha {

void GachaPageSubjectView::SetGroupAndType(const Gacha::GachaBannerView& banner) {
  gachaGroup = banner.GachaGroup();
  gachaType = static_cast<Type>(banner.GachaMstModel().OrBlank().gachaType);
}

void GachaPageSubjectView::SetGroupAndType(Group group, const Ptr<GachaSeriesModel>& series) {
  gachaGroup = group;
  // Without a series the type is None, which SetTitleTextByType answers with the default title.
  gachaType = series ? static_cast<Type>(series->GachaType()) : Type::None;
}

void GachaPageSubjectView::ResetGroupAndType() {
  gachaGroup = Group::None;
  gachaType = Type::None;
}

void GachaPageSubjectView::SetTitleTextByGroup() {
  // The group outranks the type: a ticket gacha in a beginner group gets the beginner title. Only
  // a group that none of these lines matches leaves the choice to the type.
  if (GachaContext::IsBeginnerBanner(gachaGroup)) return titleText->SetText(GachaDefine::GachaBeginnerTitleText());
  if (GachaContext::IsRecycleBanner(gachaGroup)) return titleText->SetText(GachaDefine::GachaRecycleTitleText());
  if (gachaGroup == Group::StepupTop) return titleText->SetText(GachaDefine::GachaStepupTitleText());
  SetTitleTextByType();
}

void GachaPageSubjectView::SetTitleTextByType() {
  titleText->SetText(gachaType == Type::Ticket       ? GachaDefine::TicketGachaTitleText()
                     : gachaType == Type::LimitBreak ? GachaDefine::LimitBreakGachaTitleText()
                                                     : GachaDefine::GachaPageDefaultTitleStr());
}

void GachaPageSubjectView::SetReturnButton(bool enable) {
  if (returnButton) returnButton->GetObject().SetActive(enable);
}
void GachaPageSubjectView::SetStepupReturnButton(bool enable) {
  if (stepupReturnButton) stepupReturnButton->GetObject().SetActive(enable);
}
void GachaPageSubjectView::SetAllReturnButtons(bool enable) {
  SetReturnButton(enable);
  SetStepupReturnButton(enable);
}

void GachaPageSubjectView::SetReturnToStepupBanner() {
  stepupReturnButton->SetReturnToStepupBanner(true);
  SetReturnButton(false);
  SetStepupReturnButton(true);
}

void GachaPageSubjectView::TransitionToStepupFinish() {
  SetReturnButton(false);
  SetStepupReturnButton(true);
  // The title follows the stored group, so a new group must be stored before this call.
  SetTitleTextByGroup();
}

}  // namespace Varek::View::Gacha
