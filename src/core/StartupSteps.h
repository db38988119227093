#pragma once

/// Tells the content server how far a start has come, so that the operator sees where players give up. The
/// update screen reports steps 1 to 10, the screens up to the main scene those from 11 on.
void ReportStartupStep(int step);
