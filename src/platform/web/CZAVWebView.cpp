/*
 * A button that stays disabled until it is given an address that is not empty.
 */
#include "platform/web/CZAVWebView.h"

#include "platform/device/ZAVPlatformUtil.h"
#include "platform/texts/XMLManager.h"

CZAVWebView::CZAVWebView() : CZAVBtn(XMLManager::GetString("open_web_page")) { Enable(false); }

void CZAVWebView::CreateIfNotCreatedAndJumpToUrl(std::string_view page) {
  address = page;
  Enable(!address.empty());
}

void CZAVWebView::OnTouchUp(const Touch& touch, bool inside) {
  CZAVBtn::OnTouchUp(touch, inside);
  // A release outside the button, or while it has no address, opens nothing.
  if (inside && IsEnabled()) ZAVPlatformUtil::JumpToDownloadSetupPackUrl(address);
}
