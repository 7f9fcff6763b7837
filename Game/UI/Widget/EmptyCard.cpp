/*
 * Adds a white panel to a node, sized and placed by fractions of that node.
 */
#include "Game/UI/Widget/EmptyCard.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Game/UI/Widget/Pieces.h"

engine::Node* addEmptyCard(engine::Node& list, const engine::Rect& place)
{
    const engine::Size& size = list.getContentSize();
    engine::NineSliceSprite* const card = makeNineSlice("panel_Whitebackplane.png");
    card->setContentSize({place.size.width * size.width, place.size.height * size.height});
    // The position is the card's centre: origin 0.1 and width 0.8 in a 500-wide list give 250.
    card->setPosition((place.origin.x + place.size.width / 2) * size.width,
                      (place.origin.y + place.size.height / 2) * size.height);
    list.addChild(card, -1);
    return card;
}
