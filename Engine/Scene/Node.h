#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"

#include <memory>
#include <string>

namespace engine
{
class Action;
class Array;
class NodeActions;
class ShaderProgram;
class Touch;

/// The element of the scene tree: it has a place, an order among its siblings, and a life on stage.
///
/// Positions are points in the parent's space, angles are degrees and turn clockwise.
class Node : public Object
{
public:
    static Node* create();

    Node();
    ~Node() override;
    Node(const Node&) = delete;
    Node& operator=(const Node&) = delete;

    virtual bool init();

    // Life on stage. Overriders call the base.

    virtual void onEnter();
    virtual void onEnterTransitionDidFinish();
    virtual void onExit();
    /// Between its onEnter() and its onExit().
    bool isOnStage() const { return m_entered; }

    // The tree. Children are sorted by z; equal ones stand in the order in which they were added.

    /// Without z and tag the child keeps its own. A child that has a parent already is moved, without clean-up.
    virtual void addChild(Node* child);
    virtual void addChild(Node* child, int z);
    virtual void addChild(Node* child, int z, int tag);
    /// Clean-up ends all actions and timers below; without it they wait until the child is on stage again.
    virtual void removeChild(Node* child, bool cleanup = true);
    virtual void removeChildByTag(int tag);
    virtual void removeChildByTag(int tag, bool cleanup);
    /// None of them is in the list any more when the first one leaves the stage.
    virtual void removeAllChildren(bool cleanup = true);
    void removeFromParent(bool cleanup = true);
    /// Ends all actions and timers of the node and below it.
    virtual void cleanup();

    /// The first one in order, or null.
    virtual Node* childByTag(int tag) const;
    /// Never null. The list is the node's own: read it, and change the tree through the functions above.
    Array* getChildren() const;
    int getChildCount() const;
    Node* getParent() const { return m_parent.get(); }

    int getZOrder() const { return m_zOrder; }
    virtual void setZOrder(int z);
    int getTag() const { return m_tag; }
    void setTag(int tag) { m_tag = tag; }

    // Place

    const Point& getPosition() const { return m_position; }
    virtual void setPosition(const Point& position);
    void setPosition(float x, float y) { setPosition(Point(x, y)); }
    float getPositionX() const { return m_position.x; }
    float getPositionY() const { return m_position.y; }
    virtual void setPositionX(float x);
    virtual void setPositionY(float y);

    virtual const Size& getContentSize() const { return m_contentSize; }
    virtual void setContentSize(const Size& size);

    /// The x scale, when the two differ.
    virtual float getScale() const { return m_scaleX; }
    virtual float getScaleX() const { return m_scaleX; }
    virtual float getScaleY() const { return m_scaleY; }
    virtual void setScale(float scale);
    virtual void setScaleX(float scale);
    virtual void setScaleY(float scale);

    float getRotation() const { return m_rotationX; }
    float getRotationX() const { return m_rotationX; }
    float getRotationY() const { return m_rotationY; }
    void setRotation(float degrees);
    void setRotationX(float degrees);
    void setRotationY(float degrees);
    float getSkewX() const { return m_skewX; }
    float getSkewY() const { return m_skewY; }
    void setSkewX(float degrees);
    void setSkewY(float degrees);

    /// A fraction of the content size: the point of the node that lies on its position, and about which it turns.
    const Point& getAnchorPoint() const { return m_anchor; }
    void setAnchorPoint(const Point& anchor);
    Point getAnchorPointInPoints() const;
    /// The node's lower left corner lies on its position, wherever the anchor is.
    bool isIgnoreAnchor() const { return m_ignoreAnchor; }
    void setIgnoreAnchor(bool ignore);

    /// In the parent's space.
    virtual Rect getBoundingBox() const;
    AffineTransform getNodeToParentTransform() const;
    AffineTransform getNodeToWorldTransform() const;
    AffineTransform getWorldToNodeTransform() const;

    // AR: relative to the anchor point.
    Point convertToNodeSpace(const Point& world) const;
    Point convertToWorldSpace(const Point& inNode) const;
    Point convertToNodeSpaceAR(const Point& world) const;
    Point convertToWorldSpaceAR(const Point& fromAnchor) const;
    Point convertTouchToNodeSpace(Touch* touch) const;
    Point convertTouchToNodeSpaceAR(Touch* touch) const;

    /// Multiply the current matrix.
    void applyTransform() const;
    void applyAncestorTransforms() const;

    /// The node's own place, scale, turn, anchor or size has changed.
    virtual void notifyNodeObserver() {}

    // Showing. A node is seen when all three switches allow it; none of them stops its timers.

    bool isVisible() const { return m_visible; }
    virtual void setVisible(bool visible);
    bool getHide() const { return m_hidden; }
    virtual void setHide(bool hide);
    bool isVisibilityMask() const { return m_masked; }
    void setVisibilityMask(bool masked) { m_masked = masked; }
    /// All three switches, of this node alone.
    bool isShown() const { return m_visible && !m_hidden && !m_masked; }
    /// The switches of the node and of all its ancestors.
    bool isOnShow() const { return isShown() && (!m_parent || m_parent->isOnShow()); }

    bool isGrayMode() const { return m_gray; }
    /// Handed on to the present children.
    virtual void setGrayMode(bool gray);
    virtual ShaderProgram* getShaderProgram() const;
    virtual void setShaderProgram(ShaderProgram* program);

    // Drawing

    /// Draws the node with all below it, under the current matrix. May be called by hand, on any node.
    virtual void visit();
    /// Called before each drawing.
    virtual void refresh() {}
    virtual void draw() {}
    /// True: this pass leaves the node out, with all below it.
    virtual bool isOutOfBounds() { return false; }
    /// Whether all children lie inside the node's own size. The engine itself doesn't ask for it.
    virtual bool childrenInsideContent() { return false; }

    /// The higher, the later it was drawn in the last frame; 0 when it wasn't.
    /// With pre-touch order it counts as drawn after everything below it.
    unsigned getDrawingOrder() const;
    /// With any value but 0 the node gets touches before the nodes below it, instead of after them.
    int getPreTouchOrder() const { return m_preTouchOrder; }
    void setPreTouchOrder(int order) { m_preTouchOrder = order; }

    /// Called after draw(); the node owns the script function.
    int getDrawScriptHandler() const { return m_drawScript.getId(); }
    void setDrawScriptHandler(int handler) { m_drawScript.reset(handler); }

    // Batching. Neighbours that look alike are drawn together without being asked, so the two switches have no effect.
    // The rest is for those who collect the quads of many nodes by themselves.

    bool isAutoBatchEnabled() const { return m_autoBatch; }
    void setAutoBatchEnabled(bool on) { m_autoBatch = on; }
    bool canAddToBatch() const { return m_canAddToBatch; }
    void setCanAddToBatch(bool can) { m_canAddToBatch = can; }
    /// True since the node's own place changed, until transformByMatrix().
    bool isMatrixDirty() const { return m_matrixDirty; }
    /// What transformByMatrix() made last; before that, the transform to the parent.
    AffineTransform getMatrix() const;
    /// Remembers the node's transform under the given one.
    void transformByMatrix(const AffineTransform& parent);

    /// Whether the farm is drawn under snow: roads, clouds and floating things ask for it. Off at first.
    static bool isSnowDrawing();
    static void setSnowDrawing(bool on);

    // Running: actions and timers act only while the node is on stage, or marked as running by hand.

    bool isRunning() const { return m_running; }
    void setRunning(bool running);

    /// Answers the action.
    virtual Action* runAction(Action* action);
    Action* actionByTag(int tag) const;
    int getRunningActionCount() const;
    void stopAction(Action* action);
    void stopActionsByTag(int tag);
    void stopAllActions();

    // Timers, as the Scheduler has them: schedule({this, &Panel::onTick}, 1).

    void schedule(const Callback<float>& function, float interval = 0);
    void schedule(const Callback<float>& function, float interval, unsigned repeat, float delay);
    void scheduleOnce(const Callback<float>& function, float delay);
    void unschedule(const Callback<float>& function);
    void unscheduleAll();
    void scheduleUpdate(int priority = 0);
    void unscheduleUpdate();
    void pauseAll();
    void resumeAll();

    // What owners keep with a node

    void* getUserData() const { return m_userData; }
    void setUserData(void* data) { m_userData = data; }
    Object* getUserObject() const { return m_userObject.get(); }
    void setUserObject(Object* object);
    /// The node's number in its layout file; 0 when it comes from none.
    int getNodeId() const { return m_nodeId; }
    void setNodeId(int id) { m_nodeId = id; }
    std::string getCacheInfo() const;
    void setCacheInfo(const std::string& info);

protected:
    /// Call it after every change of the node's own place.
    void transformChanged();

private:
    friend class ActionManager;

    friend class Director;

    void detach(Node* child, bool cleanup);
    void insertSorted(Node* child);
    void enterChild(Node* child);
    void visitChildren(bool behind);
    void countDrawing();

    /// The director's own pass over the stage.
    static void beginPass(unsigned frame);
    static void endPass();

    Weak<Node> m_parent;
    mutable Ref<Array> m_children;          ///< null until there is one
    std::unique_ptr<NodeActions> m_actions; ///< null until there is one

    Point m_position;
    Size m_contentSize;
    Point m_anchor;
    float m_scaleX = 1;
    float m_scaleY = 1;
    float m_rotationX = 0;
    float m_rotationY = 0;
    float m_skewX = 0;
    float m_skewY = 0;
    mutable AffineTransform m_toParent;
    AffineTransform m_matrix;

    int m_zOrder = 0;
    int m_tag = -1;
    unsigned m_arrival = 0; ///< grows with each adding; orders siblings of equal z
    unsigned m_drawnFrame = 0;
    unsigned m_drawingOrder = 0;
    int m_preTouchOrder = 0;
    int m_nodeId = 0;

    mutable bool m_transformDirty = true;
    bool m_matrixDirty = true;
    bool m_hasMatrix = false;
    bool m_ignoreAnchor = false;
    bool m_visible = true;
    bool m_hidden = false;
    bool m_masked = false;
    bool m_gray = false;
    bool m_autoBatch = false;
    bool m_canAddToBatch = true;
    bool m_running = false;
    bool m_entered = false;          ///< onEnter() without its onExit() yet
    bool m_finishedEntering = false; ///< has had its onEnterTransitionDidFinish()

    ScriptHandler m_drawScript;
    Ref<ShaderProgram> m_program;
    Ref<Object> m_userObject;
    void* m_userData = nullptr;
    std::unique_ptr<std::string> m_cacheInfo;
};
}
