#pragma once

namespace engine
{
class Node;
}
namespace Zentik
{
class CTextureManager;
}

/// What all files of the HUD ask and do.
namespace hud
{
bool isFishing();
/// Also while fishing.
bool isVisit();
/// On the second farm's water.
bool isOnWater();
bool isInGuide();
int playerLevel();
Zentik::CTextureManager* textures();
/// Design points on this screen.
float adjusted(float designPoints);
/// How far the screen's rounded corners reach in.
float roundedCorner();
/// The node may be null.
void show(engine::Node* node, bool visible);
}
