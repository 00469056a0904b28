/*
 * Judges landings, and turns bad ones and hits into damage that may swap the rider for another
 * body. OnCollided asks IsHardLanding, then hands a bad landing to TakeDamage, which tries its
 * answers in order: ignore it, lose a shield, piledrive, crash, and at last only report it.
 * OnFreeze and OnSnowball swap the body themselves. The swaps read position, velocity and contact
 * data from this body before PlayerManager.ReplacePlayer is called.
 */
using System.Numerics;

namespace Vornhale.Game;

// Landings that go wrong, hits, and the bodies that these turn the rider into.
public partial class Player_Skier
{
    protected override void OnCollided(Actor.ContactInfo contact)
    {
        if (IsDisabling) return;
        if (!IsHardLanding(contact, out var isPiledrive))
        {
            if (contact.normalSpeed > effectsSettings.softLandingSpeed) OnSoftLanding();
            // Must come before StepOnGround, which on solid ground clears the flip without
            // counting it.
            CompleteBackflip();
            base.OnCollided(contact);
            return;
        }
        // IsHardLanding has already checked the invulnerability timer, so TakeDamage is told not
        // to stop at IsInvulnerable.
        var flags = DamageFlags.IgnoreInvulnerability;
        if (isPiledrive)
        {
            flags |= DamageFlags.Piledrive;
        }
        else
        {
            // Losing the leader pays for an ordinary hard landing, which then does no damage. A
            // piledrive gets no such way out.
            if (TryLoseLeader() is not null) return;
            TellLandedHard(this);
        }
        ActorEffects?.PlayImpactEffect(contact.normal);
        TakeDamage(flags);
    }

    /// <summary>
    /// Whether he is tilted too much when he lands, or lands too fast. Nobody lands hard while his invulnerability timer is running, or with super-blue flames.
    /// </summary>
    public bool IsHardLanding(Actor.ContactInfo contact, out bool isPiledrive)
    {
        isPiledrive = false;
        if (InvulnerabilityTimer > 0 || IgnitionLevel == FlamePowerup.Level.SuperBlue) return false;
        // Walls and ceilings do not count, nor do slow touches, even upside down.
        if (contact.normal.Y <= 0 || contact.normalSpeed < hardLandingSettings.minNormalSpeed) return false;

        var up = new Vector2(Object.Up.X, Object.Up.Y);
        // 0 is upright on the slope and 180 is upside down. Without the clamp, rounding could push
        // the dot product past 1 and make the angle NaN, which fails the comparisons below.
        var angle = MathF.Acos(Math.Clamp(Vector2.Dot(contact.normal, up), -1f, 1f)) * 180 / MathF.PI;
        // Tested before the plain angle, which would catch it too. With the defaults, 160 degrees
        // at speed 25 is a piledrive on an allowed material and an ordinary hard landing
        // elsewhere.
        if (angle > piledriveSettings.angle && contact.normalSpeed > piledriveSettings.speed && CanPiledriveOnMaterial(contact.collider?.material))
        {
            isPiledrive = true;
            return true;
        }
        if (angle > hardLandingSettings.angle) return true;
        var soft = contact.collisionHandler is { normalSoftenSpeed: > 0 } handler ? handler.normalSoftenSpeed : 0;
        // Softening helps only against speed: 55 with a softening of 10 counts as 45, under the
        // default limit of 50. A bad angle has already returned true.
        return contact.normalSpeed - soft > hardLandingSettings.speed;
    }

    public bool CanPiledriveOnMaterial(SurfaceMaterial? material) => FindPiledriveMaterial(material) is not null;

    PiledriveMaterial? FindPiledriveMaterial(SurfaceMaterial? material)
    {
        // The very same material object must be listed. With an empty list, the default, no
        // landing becomes a piledrive.
        foreach (var allowed in piledriveSettings.allowedMaterials)
            if (ReferenceEquals(allowed.material, material)) return allowed;
        return null;
    }

    public override void TakeDamage(DamageFlags flags)
    {
        if (IsDisabling) return;
        // Super-blue flames block the damage even when IgnoreInvulnerability is set.
        if (IgnitionLevel == FlamePowerup.Level.SuperBlue || (IsInvulnerable && (flags & DamageFlags.IgnoreInvulnerability) == 0))
        {
            if (collisionSettings.playSoundsWhileInvulnerable) PlayCollisionVO(null);
            return;
        }
        if ((flags & DamageFlags.UseAttachmentsAsShields) != 0 && attachmentSettings.useAttachmentsAsShields
            && (TryLoseLeader() is not null || DetachLastAttachment(flags))) return;
        // Without a piledrive prefab this is false, and the hit goes on as a crash.
        if ((flags & DamageFlags.Piledrive) != 0 && HandlePiledriveCollision()) return;
        if (!HandleDamageCollision(flags)) OnTakeDamage(flags);
    }

    protected virtual void OnTakeDamage(DamageFlags flags)
    {
        PlayCollisionVO(null);
        TellDamageTaken(this, this);
    }

    /// <summary>Handles a crash: gives the rider another body, and a kick.</summary>
    protected virtual bool HandleDamageCollision(DamageFlags flags)
    {
        if (playerPrefabs.collision is not { } template) return false;
        var velocity = Mover.Velocity;
        var speed = velocity.Length();
        var direction = speed > 0 ? velocity / speed : new Vector2(Object.Right.X, Object.Right.Y);
        // Up is the direction of travel turned a quarter counterclockwise: (1, 0) gives (0, 1).
        // Worked out before the kick, so the body lines up with its old path.
        var rotation = GeometryUtils.QuaternionFromUp(new Vector2(-direction.Y, direction.X));
        var position = Object.Position;
        // Turns the kick counterclockwise: with 30 degrees, (1, 0) becomes about (0.87, 0.5).
        // After a ceiling hazard he keeps his direction.
        if ((flags & DamageFlags.CeilingHazard) == 0)
            direction = Vector2.Transform(direction, Matrix3x2.CreateRotation(collisionSettings.kickAngle * MathF.PI / 180));

        var body = SwapWithAttachments(template, position, rotation, direction * (speed + collisionSettings.kickSpeed));
        PlayCollisionVO(body.VO);
        if (collisionSettings.effectPrefab is { } effect) Pool.Spawn(effect, position, rotation);
        if (collisionSettings.cameraShake > 0 && PlayerManager.IsHumanPlayer(body)) MainCamera.Instance?.Shake(0.35f, collisionSettings.cameraShake);
        TellMounted(this, body, null, true);
        TellDamageTaken(this, body);
        return true;
    }

    Player SwapWithAttachments(Player template, Vector3 position, Quaternion rotation, Vector2 velocity)
    {
        // Taken off this body before it is replaced, then handed to the new one. Piledrives and
        // snowballs call DetachAll instead.
        var attachments = PopAttachments();
        var body = PlayerManager.ReplacePlayer(this, template, position, rotation, velocity, FlamePowerup.Level.None);
        body.PushAttachments(attachments);
        return body;
    }

    /// <summary>Plants the rider head first in soft ground.</summary>
    protected virtual bool HandlePiledriveCollision()
    {
        if (playerPrefabs.piledrive is not { } template) return false;
        var position = Object.Position;
        var rotation = GeometryUtils.QuaternionFromUp(Mover.LastGroundContactNormal);
        var material = Mover.LastGroundContactMaterial;
        DetachAll();
        var body = PlayerManager.ReplacePlayer(this, template, position, rotation, Vector2.Zero, FlamePowerup.Level.None);
        if (body is Player_Piledrive piledriven) piledriven.PiledriveMaterial = material;
        if (FindPiledriveMaterial(material)?.effectPrefab is { } effect) Pool.Spawn(effect, position, rotation);
        TellDamageTaken(this, body);
        return true;
    }

    protected override bool OnFreeze()
    {
        if (IsInvulnerable || playerPrefabs.frozen is not { } template)
        {
            TellIgnoredFreeze(this);
            return false;
        }
        var body = SwapWithAttachments(template, RestingPlaceOf(template), Object.Rotation, Mover.Velocity);
        TellDamageTaken(this, body);
        TellFrozen(this, body);
        return true;
    }

    /// <summary>Returns the position at which a body of a different size would touch the ground as this one does.</summary>
    Vector3 RestingPlaceOf(Player template)
    {
        var normal = Mover.OnGround ? Mover.LastGroundContactNormal : Vector2.UnitY;
        // Shifts along the ground's normal by the difference in height: from 1 to 1.5 is 0.5
        // outward. In the air the shift is vertical.
        return Object.Position + new Vector3(normal, 0) * ((template.Actor?.MinHeightAboveGround ?? 0) - Mover.MinHeightAboveGround);
    }

    protected override bool OnSnowball(SnowballTrigger trigger)
    {
        if (IsInvulnerable || playerPrefabs.snowball is not { } template) return false;
        var position = RestingPlaceOf(template) with { Z = 0 };
        DetachAll();
        var body = PlayerManager.ReplacePlayer(this, template, position, Object.Rotation, Mover.Velocity, FlamePowerup.Level.None);
        trigger.OnHit(true);
        TellDamageTaken(this, body);
        TellSnowballed(this, body);
        return true;
    }

    public override bool ShouldPass(PassableCollisionHandler handler, Actor.ContactInfo contact) =>
        (handler.passOnHardLanding && IsHardLanding(contact, out _)) || base.ShouldPass(handler, contact);

    /// <summary>
    /// A handler without a hazard fails this pattern, as does one whose hazard ignores
    /// invulnerability.
    /// </summary>
    public override bool ShouldBreak(BreakableCollisionHandler handler, Actor.ContactInfo contact) =>
        handler.hazard is { ignoreInvulnerability: false } && IsInvulnerable && IsHardLanding(contact, out _);
}
