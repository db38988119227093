#pragma once

#include "engine/base/Geometry.h"
#include "engine/graphics/Surface.h"
#include "engine/graphics/TextLayout.h"

/// Writes a text into a picture, its upper left corner given in points. An outline lifts it off what lies
/// behind.
void PaintText(SDL_Surface& picture, const TextLayout& text, Point corner, float pixelsPerPoint,
               Colour colour, Colour outline = {0, 0, 0, 0});

/// The text in the middle of an area, smaller where it would not fit.
void PaintTextIn(SDL_Surface& picture, std::string_view text, TextStyle style, const Rect& area,
                 float pixelsPerPoint, Colour colour, Colour outline = {0, 0, 0, 0});
