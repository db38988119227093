#pragma once

#include <string_view>
#include <vector>

#include "data/cache/YRPrinceInfoCacheModel.h"

class CZAVNode;

/// A prince in his or her clothes, the style "prince_figure" of the layouts. There are eight places for them;
/// the first two are never bare. The gender is 1 for a boy.
namespace YRUIUtils {

/// A child in a small card, as `ShowPlayer` shows grown-ups.
struct ShownPrince {
  std::string_view name;
  int sex = 0;  // 1 boy, 0 girl
  int level = 0;
};
void ShowPrince(CZAVNode& smallCard, const ShownPrince& prince);

/// Takes off what the figure wore before.
void UpdateCardDataGrid_SetPracticeShow(CZAVNode& figure, const std::vector<PrinceDress>& worn, int gender);
/// One place alone, as to try something on; "" takes off what is there.
void SetPracticeShow(CZAVNode& figure, int gender, int place, std::string_view dressId);

}  // namespace YRUIUtils
