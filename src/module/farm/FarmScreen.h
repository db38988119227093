#pragma once

#include <string_view>

#include "data/cache/YRMansionFarmCacheModel.h"

class CZAVNode;
struct FarmFriend;

/// What its panels and lists call on the farm, "YRMansionFarmLogic".
struct FarmScreen {
  virtual ~FarmScreen() = default;
  virtual FarmPlotPtr GetMansionFarmSelectModel() const = 0;  // the plot that the panels act on
  virtual void OnFarmShopClick() = 0;
  /// One of the farm's questions, by the key of its text.
  virtual void ShowShowMessageBox(std::string_view key) = 0;
  /// The land that the question is about, and its price as an award code.
  virtual void SetFarmLandID(int plot, int landType, std::string_view price) = 0;

  // Visits.
  virtual void SetFriendInfoModel(const FarmFriend& owner) = 0;
  virtual void SetFriendInfoNode(bool show) = 0;
  virtual CZAVNode* GetBtnFarmHelp() = 0;
};

/// What the farm and the bars call on the panel of seeds and land, "YRMansionFarmHandleLogic".
struct FarmPlantPanel {
  virtual ~FarmPlantPanel() = default;
  virtual void SetSpriteLand(int landType) = 0;
  virtual void SetLabelFarmTipsVisible(bool show) = 0;
};

/// What two screens call on the message board, "YRMansionFarmMessageListLogic".
struct FarmBoard {
  virtual ~FarmBoard() = default;
  /// Shows the model's messages.
  virtual void LoadControl() = 0;
};
