#pragma once

#include <string>

#include "data/cache/YRCardItemModel.h"

class CZAVNode;

/// What the windows about a card show alike.

/// "120~180".
std::string FromTo(ValueRange range);
/// Its whole picture with stars and badge, on the style "card_cell" of the layouts.
void ShowCardPicture(CZAVNode& cell, const CardRow& card);
