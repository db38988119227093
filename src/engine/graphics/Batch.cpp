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

  if (currentBlend == recolourInTwoPasses) {
    std::vector<SDL_Color> colours;
    for (SDL_Vertex& vertex : vertices) {
      colours.push_back(vertex.color);
      vertex.color = {0, 0, 0, 255};
    }
    Send(SDL_BLENDMODE_MOD);
    for (std::size_t i = 0; i < colours.size(); ++i) vertices[i].color = colours[i];
    Send(SDL_BLENDMODE_ADD);
  } else {
    Send(currentBlend);
  }
  vertices.clear();
}

void Batch::Send(SDL_BlendMode blend) {
  if (currentTexture)
    SDL_SetTextureBlendMode(currentTexture, blend);
  else
    SDL_SetRenderDrawBlendMode(renderer, blend);
  SDL_RenderGeometry(renderer, currentTexture, vertices.data(), static_cast<int>(vertices.size()),
                     indices.data(), static_cast<int>(vertices.size() / 4 * 6));
}
