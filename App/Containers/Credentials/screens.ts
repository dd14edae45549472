export { BiometricsScreen as Biometrics } from './Biometrics/BiometricsScreen';
export { RecoveryScreen as Recovery } from './Recovery/RecoveryScreen';
export { SignupScreen as Signup } from './Signup/SignupScreen';
