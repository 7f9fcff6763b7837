/*
 * Declares the node for one place in the batch list. A cell is tied to a CBatchProducingState,
 * which may be null, and offers queries on it, drawing steps and the animation that runs when a
 * batch begins. Node and has_slots are bases and need their full headers, while the other types
 * appear only as pointers or references and are just declared.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

namespace engine
{
// Declared as struct to agree with the definition. A source that passes or builds these values
// needs Geometry.h.
struct Point;
struct Size;
class Sprite;
}
class CBatchProducingState;

/// One place in the batch list, empty or with its progress.
class CBatchProducingCell : public engine::Node, public engine::has_slots
{
public:
    /// Null for an empty place.
    CBatchProducingCell(CBatchProducingState* state, const engine::Size& size);
    // Marked override, which compiles only if a base destructor is virtual. Deleting a cell
    // through a Node pointer thus runs this destructor.
    ~CBatchProducingCell() override;

    void onEnter() override;
    void onExit() override;

    // A const method that hands out a non-const pointer, so a caller with a read-only cell can
    // still change the state.
    CBatchProducingState* getBatchProducingState() const;
    bool isCellEmpty() const;
    bool isInWarehouse() const;
    void initCell();
    void initValidCell();
    void addProducerSprite();
    /// False until the picture is there.
    bool getProducerSpritePosAndScale(engine::Sprite* sprite, engine::Point& position, float& scale);
    void addBatchProduceStatusUI();
    void addCheckMark(bool animated);
    void batchProducingCountDown();
    void setCellFocused(bool focused);
    void adjustProgressLabelVisibility(bool visible);
    void updateProgressLabelStroke();
    void machineMoveIntoWarehouse();
    void machineMoveOutofWarehouse();
    void internetImageReady(const char* path, const char* name, const char* kind);

    // A batch starts here

    void setBatchProducingState(CBatchProducingState* state, bool);
    // From here to makerFlyEnd the declarations follow the start animation, with the icon node
    // handed to its last step.
    void startAnimation();
    void bpStartingAnimation(float);
    // The default lets it be called directly with no argument, while the float still fits a timer
    // callback. bpStartingAnimation has no default and needs a value.
    void makerFlyAnimation(float = 0);
    void makerFlyEnd(engine::Node* icon);
    void animationAddProducerSpriteFailed();
};
