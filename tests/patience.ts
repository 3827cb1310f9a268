import { configure } from '@testing-library/dom';
import { patience } from './until';

// What a test waits for may take long on a busy machine: a second was too short for some.
configure({ asyncUtilTimeout: patience.ms });
