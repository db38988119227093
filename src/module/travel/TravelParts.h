#pragma once

struct Touch;
struct TravelLevelRow;
struct TravelMapRow;

/// What the parts of the travel map say to each other.

/// The strip of maps, `YRDefine::Logic::YRTravelHorListLogic`.
struct TravelStrip {
  virtual ~TravelStrip() = default;
  /// Shows which maps are open by now.
  virtual void RenderViewHandler() = 0;
  /// Marks the map and brings it into view. Gives the map that is marked then: the first one when it isn't
  /// listed, 0 when none is.
  virtual int SelectMap(int mapId) = 0;
};

/// The levels of the chosen map, `YRDefine::Logic::YRTravelScrollListLogic`.
struct TravelPage {
  virtual ~TravelPage() = default;
  virtual void RenderViewHandler(const TravelMapRow& map) = 0;
  /// Whether the levels of the map could be played when it was shown.
  virtual bool GetPloyOpenStatus() const = 0;
};

/// The screen itself.
struct TravelScreen {
  virtual ~TravelScreen() = default;
  virtual void ScrollToPageHandler(int mapId) = 0;
  virtual void TravelItemClickHandler(const TravelLevelRow& level, const Touch& touch) = 0;
};
