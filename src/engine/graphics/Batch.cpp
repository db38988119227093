#include "engine/graphics/Batch.h"

Batch::Batch(SDL_Renderer* renderer) : renderer(renderer) {}

void Batch::Switch(SDL_Texture* texture, SDL_BlendMode blend) {
  Flush();
  currentTexture = texture;
  currentBlend = blend;
}

void Batch::SetClip(const SDL_Rect& area) {
  Flush();
  SDL_RenderSetClipRect(renderer, &area);
  clipLeft = static_cast<float>(area.x);
  clipTop = static_cast<float>(area.y);
  clipRight = static_cast<float>(area.x + area.w);
  clipBottom = static_cast<float>(area.y + area.h);
}

void Batch::Flush() {
  if (vertices.empty()) return;
  const int quads = static_cast<int>(vertices.size() / 4);
  for (int first = static_cast<int>(indices.size()) / 6 * 4; first < quads * 4; first += 4)
    indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});

  if (currentBlend == recolourInTwoPasses)
    RecolourRectangles();
  else
    Send(currentBlend);
  vertices.clear();
}

/// Black first, then the colour. Rectangles keep the opacity of what is there; triangles would not.
void Batch::RecolourRectangles() {
  for (std::size_t i = 0; i < vertices.size(); i += 4) {
    const SDL_FPoint corner = vertices[i].position, opposite = vertices[i + 2].position;
    const SDL_FRect area{corner.x, corner.y, opposite.x - corner.x, opposite.y - corner.y};
    const SDL_Color colour = vertices[i].color;
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_MOD);
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderFillRectF(renderer, &area);
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_ADD);
    SDL_SetRenderDrawColor(renderer, colour.r, colour.g, colour.b, colour.a);
    SDL_RenderFillRectF(renderer, &area);
  }
}

void Batch::Send(SDL_BlendMode blend) {
  if (currentTexture)
    SDL_SetTextureBlendMode(currentTexture, blend);
  else
    SDL_SetRenderDrawBlendMode(renderer, blend);
  SDL_RenderGeometry(renderer, currentTexture, vertices.data(), static_cast<int>(vertices.size()),
                     indices.data(), static_cast<int>(vertices.size() / 4 * 6));
}
