/*
 * Makes a node wide, then tall, then nearly even, and leaves it at scale 1 after 0.4 s; null is
 * ignored.
 */
#include "Game/Progress/Skills/Effect/ClickAnimation.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"

using engine::ScaleTo;

void runClickAnimation(engine::Node* node)
{
    constexpr float step = 0.1f;
    if (node)
        node->runAction(
            engine::Sequence::create({ScaleTo::create(step, 1.17f, 0.83f), ScaleTo::create(step, 0.89f, 1.12f),
                                      ScaleTo::create(step, 1.04f, 0.92f), ScaleTo::create(step, 1, 1)}));
}
