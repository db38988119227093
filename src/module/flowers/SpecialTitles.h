#pragma once

/// What the charm screen asks of its list of special titles, "YRCharmSpecialTitleListLogic".
struct SpecialTitles {
  virtual ~SpecialTitles() = default;
  /// The list is no longer on show, so its times need not be counted down.
  virtual void RemoveSchedule() = 0;
};
