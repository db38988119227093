#pragma once

#include "util/people/Costumes.h"

class ZAVUILogicExtend;

/// The player in one of her costumes, as the wardrobe's pages show her: the dress before its board, the mark
/// of the worn one, and how far the costume has come. The part "dressed_figure" of the layouts has the nodes.
void ShowFigure(ZAVUILogicExtend& page, const Costume& costume, bool isWorn);
