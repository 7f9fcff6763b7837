#pragma once

class CScrollTipsLayer;
class CScrollTipsLayerData;
class SlideData;

/// Explains the neighbour list on slides, beginning with this page.
void showNeighborGuideLayer(int page);
/// Puts a list of hints into a slide. False when one of them lacks something.
bool fillGuidePage(SlideData* slide, CScrollTipsLayerData* data);
/// A panel of its own with the hints on the neighbour list.
CScrollTipsLayer* createNeighborTipsLayer();
