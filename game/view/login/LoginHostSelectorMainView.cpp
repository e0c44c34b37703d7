/*
 * Shows the collected rows in a list and keeps the chosen address, its text and the toggles in
 * step.
 */
#include "game/view/login/LoginHostSelectorMainView.h"

namespace Varek::View::Login {

void LoginHostSelectorMainView::SetSelectedUrl(const std::string& domainUrl) {
  selectedDomainUrl = domainUrl;
  selectedDomainText->SetText(domainUrl);
  // Lets the toggles follow the new choice, so the former one goes out.
  hostList->Refresh();
}

void LoginHostSelectorMainView::ShowItems() {
  hostList->Show<HostItem>(itemTemplate, static_cast<int>(rows.size()),
                           [this](HostItem& item, int index) { Fill(item, rows[static_cast<size_t>(index)]); });
}

// Items are used again for other rows.
void LoginHostSelectorMainView::Fill(HostItem& item, const Row& row) {
  item.headingText->SetText(row.isHeading ? row.text : "");
  item.urlText->SetText(row.isHeading ? "" : row.text);
  item.urlToggle->GetObject().SetActive(!row.isHeading);
  // Silent, because a listener would call SetSelectedUrl and refresh the list in the midst of
  // filling it.
  item.urlToggle->SetOnSilently(row.text == selectedDomainUrl);
  // A reused item would otherwise still select the address of its former row.
  item.urlToggle->onValueChanged.Clear();
  item.urlToggle->onValueChanged.Add([this, url = row.text](bool) { SetSelectedUrl(url); });
}

}  // namespace Varek::View::Login
